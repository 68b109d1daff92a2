import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoDatePipe } from '@jsverse/transloco-locale';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Task } from '@marlo/core/classes/tasks/task';
import { noteOf } from '@marlo/core/components/contacts/history/history-kinds';
import { CoreModule } from '@marlo/core/modules/core.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { MarloUserQuery } from '@marlo/core/store/queries/marlo-user.query';
import { TasksQuery } from '@marlo/core/store/queries/tasks.query';
import { formatDay } from '@marlo/core/utils/dates';
import { follow } from '@marlo/core/utils/follow';
import { AvatarComponent } from '../../../common/avatar/avatar.component';
import { taskDay } from '../../list/task/task-day';
import { TaskCommunicationLabelMobileComponent } from '../../list/task-communication-label-mobile/task-communication-label-mobile.component';

/** Whom a task is for, and why. */
@Component({
  selector: 'task-profile-card',
  imports: [AvatarComponent, CoreModule, TaskCommunicationLabelMobileComponent, TranslocoDatePipe],
  templateUrl: './task-profile-card.component.html',
  styleUrl: './task-profile-card.component.scss',
  host: { '[class.compact]': 'compact()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TaskProfileCardComponent {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly contactService = inject(ContactService);
  private readonly openLinksService = inject(OpenLinksService);
  private readonly tasksQuery = inject(TasksQuery);
  private readonly avatar = viewChild.required(AvatarComponent, { read: ElementRef<HTMLElement> });
  private readonly nameLine = viewChild.required<ElementRef<HTMLElement>>('nameLine');

  readonly task = input.required<Task>();
  readonly contact = input<Contact>();
  readonly mayContact = input(true);
  /** Leaves room for an order below it. */
  readonly compact = input(false);
  readonly openProfile = output<void>();
  readonly openEnrolledByProfile = output<void>();

  private readonly enrolledBy$ = follow(
    () => this.contact()?.enroller_contact_id,
    id => this.tasksQuery.getContact(id),
  );

  protected readonly mlm = toSignal(inject(MarloUserQuery).getMarloUserMLM());
  protected readonly name = computed(() => this.contactService.nameInText(this.contact()));
  protected readonly enrollerName = computed(() => this.contactService.displayFullName(this.enrolledBy$()));
  protected readonly date = computed(() => taskDay(this.task()));
  protected readonly note = computed(() => noteOf(this.task())?.trim());
  protected readonly partnerLeadDate = computed(() => {
    const contact = this.contact();
    return contact?.partner_lead_url && contact.partner_lead_date && formatDay(contact.partner_lead_date, 'MMM D');
  });

  /** The contact's profile flies in from these boxes. */
  headerCoords(): Record<'wrapper' | 'avatar' | 'name', DOMRect> {
    return {
      wrapper: this.element.getBoundingClientRect(),
      avatar: this.avatar().nativeElement.getBoundingClientRect(),
      name: this.nameLine().nativeElement.getBoundingClientRect(),
    };
  }

  openPartnerLeadPage(): void {
    void this.openLinksService.openLink(this.contact()?.partner_lead_url ?? '');
  }
}
