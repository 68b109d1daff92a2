import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { EditAssignedLineModalBaseComponent } from '@marlo/core/components/assign-to-orders/edit-assigned-line-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { PrimaryButtonComponent } from '../../common/primary-button/primary-button.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { LineFieldsComponent } from '../line-fields/line-fields.component';

@Component({
  selector: 'edit-assigned-line-modal',
  imports: [LineFieldsComponent, ModalLayoutComponent, PrimaryButtonComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <modal-layout
      [title]="productName() ?? ('stock.former_product' | transloco)"
      [text]="'save' | transloco"
      [disabled]="!isValid()"
      [busy]="saving.busy()"
      (callback)="save()"
    >
      <div class="screen" [inert]="saving.busy()">
        <line-fields [form]="form" [most]="most" />
        <primary-button type="SECONDARY" [text]="'stock.remove_line' | transloco" (onClick)="askToRemove()" />
      </div>
    </modal-layout>
  `,
  styles: `
    @use 'screen';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EditAssignedLineModalComponent extends EditAssignedLineModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);

  readonly productName = input<string>();

  protected async askToRemove(): Promise<void> {
    const isSure = await this.modalService.confirm({
      modalText: this.transloco.translate('stock.remove_line_question', { count: Number(this.line().quantity) }),
      confirmationText: this.transloco.translate('remove'),
      danger: true,
    });
    if (isSure) {
      this.remove();
    }
  }

  protected dismissModal(): void {
    this.ownModal.dismiss();
  }
}
