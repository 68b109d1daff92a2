/*
 * Walks the user through adding a prospect in one modal, where a single action button serves
 * whichever step is showing. The inherited step signal decides both the button's label and what a
 * press does: the details form is read into contact and leads to the reach-out scheduler, the tag
 * step saves, and the last step closes the modal. The contact signal feeds the displayed name and
 * the messages, so it has to be filled before they are used. The announce methods end in a toast
 * through addProspectSuccess().
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  computed,
  inject,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { TaskLabel } from '@marlo/core/classes/tasks/task-label';
import { AddProspectModalBaseComponent } from '@marlo/core/components/prospects/add-prospect-modal.base';
import { AddProspectStep } from '@marlo/core/components/prospects/add-prospect-step';
import { followupMessage } from '@marlo/core/components/tasks/followup-message';
import { TaskType } from '@marlo/core/constants/task-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { formatDay } from '@marlo/core/utils/dates';
import { plainText } from '@marlo/core/utils/texts';
import { AvatarTextComponent } from '../../common/avatar-text/avatar-text.component';
import { ModalButtonComponent } from '../../common/modal-button/modal-button.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { ToastService } from '../../common/toast/toast.service';
import { ContactBasicInfoFormComponent } from '../../contacts/editing/contact-basic-info-form/contact-basic-info-form.component';
import { OwnModal } from '../../services/own-modal';
import { AddNoteTagsComponent } from '../../tasks/doing/add-note-tags/add-note-tags.component';
import { FollowupSchedulerComponent } from '../../tasks/scheduling/followup-scheduler/followup-scheduler.component';

/** The date pads need no button: a date leads on. */
const ACTIONS: Partial<Record<AddProspectStep, string>> = {
  [AddProspectStep.ContactDetails]: 'next',
  [AddProspectStep.AddNoteTags]: 'save',
  [AddProspectStep.FollowupFinalize]: 'close',
};

@Component({
  selector: 'add-prospect-modal',
  imports: [
    AddNoteTagsComponent,
    AvatarTextComponent,
    ContactBasicInfoFormComponent,
    FollowupSchedulerComponent,
    ModalButtonComponent,
    ModalLayoutComponent,
    TranslationRootModule,
  ],
  providers: [OwnModal],
  templateUrl: './add-prospect-modal.component.html',
  styles: `
    @use 'question';

    .screen {
      outline: 0;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddProspectModalComponent extends AddProspectModalBaseComponent {
  /**
   * Used here to phrase the contact's name, in full for the name signal and as a first name for
   * the toast.
   */
  private readonly contactService = inject(ContactService);
  private readonly ownModal = inject(OwnModal);
  private readonly toastService = inject(ToastService);
  private readonly transloco = inject(TranslocoService);
  /**
   * Undefined until the user store first emits, which is why getTaskLabel() reads the id with
   * optional chaining.
   */
  private readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);

  private readonly details = viewChild(ContactBasicInfoFormComponent);
  private readonly editor = viewChild(AddNoteTagsComponent);
  private readonly body = viewChild.required<ElementRef<HTMLElement>>('body');

  protected readonly steps = AddProspectStep;
  protected readonly taskTypes = TaskType;
  protected readonly name = computed(() => this.contactService.nameInText(this.contact()));
  protected readonly followupDay = computed(() => formatDay(this.followupDate(), 'MMM D'));
  /**
   * Undefined on a step that ACTIONS leaves out, such as ReachoutScheduler.
   */
  readonly textFn = computed(() => ACTIONS[this.step()]);
  /**
   * Only the details step can block the button; on other steps it stays enabled even if
   * contactInfoValid() is false.
   */
  readonly actionButtonDisabled = computed(
    () => this.step() === AddProspectStep.ContactDetails && !this.contactInfoValid(),
  );

  constructor() {
    super();
    // each step begins at its top, for eyes and screen readers
    afterRenderEffect(() => {
      // Read for its dependency alone: without this call, the effect would not run again when the
      // step changes.
      this.step();
      const body = this.body().nativeElement;
      // Focusing may scroll by itself; preventScroll leaves the position to the next statement.
      body.focus({ preventScroll: true });
      // The scrolling element is taken to be the direct parent of body, so the template has to
      // keep that nesting.
      body.parentElement!.scrollTop = 0;
    });
  }

  buttonFn(): void {
    switch (this.step()) {
      case AddProspectStep.ContactDetails:
        // The typed values go into contact before the scheduler appears, as name and the
        // announcements read them from there. The assertion relies on the form being rendered
        // during this step.
        this.contact.set(this.details()!.typed());
        return this.showReachoutScheduler();
      case AddProspectStep.AddNoteTags:
        // Runs before either save, so that a tag still sitting in the input is not left behind.
        this.editor()?.addTypedTag();
        // A chosen follow-up date decides which save runs; without one, save() does.
        return this.followupDate() ? this.saveFollowup() : this.save();
      case AddProspectStep.FollowupFinalize:
        return this.close();
    }
  }

  getTaskLabel(taskType: TaskType): string {
    return TaskLabel.getTaskActivityTitle(taskType, this.mlm()?.id);
  }

  addProspectSuccess(message: string): void {
    this.toastService.show(message);
  }

  close(): void {
    this.ownModal.dismiss();
  }

  protected announceProspect(): void {
    const name = this.contactService.firstNameInText(this.contact());
    this.addProspectSuccess(this.transloco.translate('contact_name_has_been_added_and_a_reachout_scheduled', { name }));
  }

  protected announceFollowup(date: Date): void {
    this.addProspectSuccess(plainText(followupMessage(this.transloco, this.name(), date)));
  }
}
