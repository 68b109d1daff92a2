import { ScrollingModule } from '@angular/cdk/scrolling';
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { TranslocoDatePipe } from '@jsverse/transloco-locale';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Task } from '@marlo/core/classes/tasks/task';
import { ContactTypeLabelComponent } from '@marlo/core/components/common/contact-type-label.component';
import { TaskTypeLabelComponent } from '@marlo/core/components/common/task-type-label.component';
import { ViewportSizeDirective } from '@marlo/core/directives/viewport-size.directive';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { selectEntitiesContact } from '@marlo/core/store/selectors/contacts.selectors';
import { remToPx } from '@marlo/core/utils/display-settings';
import { Store } from '@ngrx/store';
import { taskDay, taskDayFormat } from '../../list/task/task-day';

const ROW_HEIGHT_REM = 2.75;

/** Names whom an act on many reaches, a line for each contact or task; they may be thousands. */
@Component({
  selector: 'bulk-names',
  imports: [
    ContactTypeLabelComponent,
    ScrollingModule,
    TaskTypeLabelComponent,
    TranslocoDatePipe,
    ViewportSizeDirective,
  ],
  template: `
    <cdk-virtual-scroll-viewport tabindex="0" [itemSize]="rowHeight">
      <div *cdkVirtualFor="let item of items()" class="component__row">
        @let contact = contactOf(item);
        <span class="component__name">{{ contactService.nameInText(contact) }}</span>
        @if (asTask(item); as task) {
          <task-type-label class="component__detail" [taskType]="task.task_type" />
          @if (taskDay(task); as day) {
            <span class="component__detail component__date">{{ day | translocoDate: taskDayFormat(day) }}</span>
          }
        } @else {
          <contact-type-label class="component__detail" [contactType]="contact?.contact_type" />
        }
      </div>
    </cdk-virtual-scroll-viewport>
  `,
  styleUrl: './bulk-names.component.scss',
  host: { '[style.--row-height.px]': 'rowHeight', '[style.--rows]': 'items().length' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BulkNamesComponent {
  protected readonly contactService = inject(ContactService);
  private readonly contacts = inject(Store).selectSignal(selectEntitiesContact);

  readonly items = input.required<readonly (Contact | Task)[]>();

  protected readonly rowHeight = remToPx(ROW_HEIGHT_REM);
  protected readonly taskDay = taskDay;
  protected readonly taskDayFormat = taskDayFormat;

  protected asTask(item: Contact | Task): Task | undefined {
    return 'task_type' in item ? item : undefined;
  }

  protected contactOf(item: Contact | Task): Contact | undefined {
    return 'task_type' in item ? this.contacts()[item.contact_id ?? ''] : item;
  }
}
