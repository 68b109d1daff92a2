import { ChangeDetectionStrategy, Component, afterRenderEffect, contentChild, inject, output } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { OwnModal } from '../../services/own-modal';
import { ActionSheetBlockComponent } from '../action-sheet-block/action-sheet-block.component';

/** A panel of actions at the bottom of its modal. It only reports taps: the screen around it closes the modal. */
@Component({
  selector: 'action-sheet',
  imports: [TranslationRootModule],
  providers: [OwnModal],
  template: `
    <div class="component">
      <button type="button" class="component__close" [attr.aria-label]="'close' | transloco" (click)="cancel.emit()">
        <i class="icon-cross" aria-hidden="true"></i>
      </button>
      <!-- a file input fires "cancel" when its picker is left, which must not pass for the cross -->
      <div class="component__content" (cancel)="$event.stopPropagation()"><ng-content /></div>
    </div>
  `,
  styleUrl: './action-sheet.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ActionSheetComponent {
  private readonly ownModal = inject(OwnModal);
  private readonly transloco = inject(TranslocoService);

  // eslint-disable-next-line @angular-eslint/no-output-native -- the template keeps the native one in
  readonly cancel = output<void>();

  private readonly firstBlock = contentChild(ActionSheetBlockComponent);

  constructor() {
    afterRenderEffect(() => this.ownModal.name(this.firstBlock()?.text() || this.transloco.translate('options')));
  }
}
