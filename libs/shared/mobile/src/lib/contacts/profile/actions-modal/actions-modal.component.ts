import { ChangeDetectionStrategy, Component, DestroyRef, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { translate } from '@jsverse/transloco';
import { concatMap, finalize } from 'rxjs';
import { ListSort, tappedSort } from '@marlo/core/classes/list-sort';
import { FeatureFlagType } from '@marlo/core/constants/feature-flag-types';
import { FeatureFlagDirective } from '@marlo/core/directives/feature-flag.directive';
import { SortDirective } from '@marlo/core/directives/sort.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { FilesService } from '@marlo/core/services/platform/files.service';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { ActionSheetModule } from '../../../common/action-sheet/action-sheet.module';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';
import { AddPersonButtonsComponent } from '../../adding/add-person-buttons/add-person-buttons.component';
import { openEmailImport, openPhoneImport } from '../../adding/open-import';

/** The menu of a list: sorting it, adding and importing people, exporting prospects. It answers with a chosen sort. */
@Component({
  selector: 'actions-modal',
  imports: [ActionSheetModule, AddPersonButtonsComponent, FeatureFlagDirective, SortDirective, TranslationRootModule],
  providers: [OwnModal],
  templateUrl: './actions-modal.component.html',
  styles: `
    .active {
      --button-fill: var(--brand-tint);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ActionsModalComponent {
  readonly ownModal = inject<OwnModal<ListSort>>(OwnModal);
  private readonly contactService = inject(ContactService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly filesService = inject(FilesService);
  private readonly modalService = inject(MarloModalService);
  private readonly userFacade = inject(UserFacade);

  /** Changes nothing: every list offers to add a task. */
  readonly hideAddTask = input(false);
  readonly sortOptions = input<readonly ListSort[]>();
  readonly activeSort = input<ListSort>();
  /** Sorted in place at the tap. A list that sorts itself by the answer leaves it out. */
  readonly appSort = input<object[]>([]);

  protected readonly isExporting = signal(false);
  protected readonly FeatureFlagType = FeatureFlagType;
  private readonly handOver = { showBackdrop: false, closeFirst: () => this.close() };

  close(): void {
    this.ownModal.dismiss();
  }

  setActiveSort(option: ListSort): void {
    this.ownModal.dismiss(tappedSort(option, this.activeSort()));
  }

  /** The sheet stays beneath. */
  presentAddTaskModal(): void {
    void this.modalService.open(() =>
      import('../../../tasks/scheduling/add-task-modal/add-task-modal.component').then(m => m.AddTaskModalComponent),
    );
  }

  presentAddContact(): void {
    void this.modalService.open(
      () => import('../../adding/add-contact-modal/add-contact-modal.component').then(m => m.AddContactModalComponent),
      {},
      this.handOver,
    );
  }

  goToAddProspectPhone(): void {
    void this.modalService.open(
      () =>
        import('../../../prospects/add-prospect-phone-modal/add-prospect-phone-modal.component').then(
          m => m.AddProspectPhoneModalComponent,
        ),
      {},
      this.handOver,
    );
  }

  goToAddProspect(): void {
    void this.modalService.open(
      () =>
        import('../../../prospects/add-prospect-modal/add-prospect-modal.component').then(
          m => m.AddProspectModalComponent,
        ),
      {},
      this.handOver,
    );
  }

  goToSyncPhonebook(): void {
    openPhoneImport(this.modalService, this.handOver);
  }

  goToImportEmailContacts(): void {
    openEmailImport(this.modalService, this.handOver);
  }

  exportProspects(): void {
    if (this.isExporting()) {
      return;
    }
    this.isExporting.set(true);
    this.contactService
      .getProspects()
      .pipe(
        concatMap(({ file }) => this.filesService.writeFile(file)),
        takeUntilDestroyed(this.destroyRef),
        finalize(() => this.isExporting.set(false)),
      )
      .subscribe({
        error: (error: unknown) => {
          console.warn(error);
          this.userFacade.notifyUser(translate('export_failed'), true);
        },
      });
  }

  protected directionOf({ type, order }: ListSort): string {
    if (type === 'date') {
      return translate(order === 'desc' ? 'newest_first' : 'oldest_first');
    }
    return translate(order === 'desc' ? 'descending' : 'ascending');
  }
}
