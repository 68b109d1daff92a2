/*
 * Offers a sheet of actions and closes itself with the name of the tapped one. A tap passes a
 * fixed string to dismiss, which is how the answer travels back to whoever opened the sheet, while
 * cancelling dismisses without a value.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ActionSheetModule } from '@marlo/shared/common/action-sheet/action-sheet.module';
import { OwnModal } from '@marlo/shared/services/own-modal';

/** A menu of actions that answers with the one chosen. */
@Component({
  selector: 'kit-sheet',
  imports: [ActionSheetModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="ownModal.dismiss()">
      <action-sheet-block text="3 prospects selected">
        <action-sheet-button icon="icon-tick" text="Complete" (click)="ownModal.dismiss('complete')" />
        <action-sheet-button
          icon="icon-reschedule-outline"
          text="Reschedule"
          subtext="Pick a day"
          (click)="ownModal.dismiss('reschedule')"
        />
        <action-sheet-button disabled icon="icon-share" text="Share" (click)="ownModal.dismiss('share')" />
      </action-sheet-block>
      <action-sheet-block custom text="Tidy up">
        <action-sheet-button
          warning
          icon="icon-sideline"
          text="Put on the sideline"
          (click)="ownModal.dismiss('sideline')"
        />
        <action-sheet-button
          danger
          icon="icon-trashcan-outline"
          text="Delete contacts"
          subtext="This can't be undone"
          (click)="ownModal.dismiss('delete')"
        />
      </action-sheet-block>
    </action-sheet>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KitSheetComponent {
  /**
   * Comes from the component's own providers, so two sheets do not share an instance. The string
   * type argument exists at compile time only; the class is the token that is looked up. The field
   * is public and the template calls it directly, without a method in between.
   */
  readonly ownModal = inject<OwnModal<string>>(OwnModal);
}
