/*
 * Shows the team's enrollment tree in a modal, with a loader in its place until the contacts have
 * been loaded. The tree gets no inputs from here, so this component decides just when it is
 * created.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { LoaderComponent } from '../../common/loader/loader.component';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { NestedTeamTreeComponent } from '../nested-team-tree/nested-team-tree.component';

@Component({
  selector: 'marlo-enrollment-tree-modal',
  imports: [LoaderComponent, ModalLayoutComponent, NestedTeamTreeComponent, TranslationRootModule],
  template: `
    <modal-layout [text]="'enrollment_tree' | transloco" [theme]="theme">
      @if (contactsLoaded()) {
        <nested-team-tree />
      } @else {
        <loader [message]="'home.message.loading' | transloco" />
      }
    </modal-layout>
  `,
  styles: 'loader { margin-block: auto; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EnrollmentTreeModalComponent {
  /**
   * Is undefined until the facade emits, which counts as not loaded, so the loader comes first.
   * `toSignal` needs the injection context of a field initialiser and ends its subscription when
   * the modal is destroyed.
   */
  protected readonly contactsLoaded = toSignal(inject(ContactsFacade).contactsLoaded$);
  protected readonly theme = ModalColourTheme.TeamCare;
}
