/*
 * Offers the prospects screen's actions in a sheet: scheduling a task, adding a prospect, and
 * importing from the phone book or from email. Most of these pass the shared handOver options, so
 * that the sheet closes as the next modal opens, while the task modal opens on top of it. Modal
 * components are imported only when chosen.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { EventNames } from '@marlo/core/constants/event-names';
import { FeatureFlagType } from '@marlo/core/constants/feature-flag-types';
import { FeatureFlagDirective } from '@marlo/core/directives/feature-flag.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { ActionSheetModule } from '../../common/action-sheet/action-sheet.module';
import { AddPersonButtonsComponent } from '../../contacts/adding/add-person-buttons/add-person-buttons.component';
import { openEmailImport, openPhoneImport } from '../../contacts/adding/open-import';
import { OwnModal } from '../../services/own-modal';
import { AddPersonSheet } from '../add-prospect-actions-modal/add-person-sheet';

/** The menu of the prospects screen. */
@Component({
  selector: 'prospects-action-modal',
  imports: [
    ActionSheetModule,
    AddPersonButtonsComponent,
    FeatureFlagDirective,
    TrackEventDirective,
    TranslationRootModule,
  ],
  providers: [OwnModal],
  templateUrl: './prospects-action-modal.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProspectsActionModalComponent extends AddPersonSheet {
  protected readonly isCustomer = false;
  protected readonly EventNames = EventNames;
  protected readonly FeatureFlagType = FeatureFlagType;
  /**
   * The arrow function puts off the call to close() until the modal service asks for it; one
   * object serves the three actions that replace the sheet.
   */
  private readonly handOver = { closeFirst: () => this.close() };

  /** The sheet stays beneath. */
  presentAddTaskModal(): void {
    // No options are passed, so nothing here closes the sheet, and void marks that the result is
    // not awaited.
    void this.modalService.open(() =>
      import('../../tasks/scheduling/add-task-modal/add-task-modal.component').then(m => m.AddTaskModalComponent),
    );
  }

  presentAddProspectModal(): void {
    // With no contact or step given, the wizard begins at its own default, unlike
    // openReachoutStep(), which sets both.
    void this.modalService.open(
      () => import('../add-prospect-modal/add-prospect-modal.component').then(m => m.AddProspectModalComponent),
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
}
