import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Task } from '@marlo/core/classes/tasks/task';
import { TaskType } from '@marlo/core/constants/task-types';
import { BRAND_PARTNER_EMAIL } from '@marlo/core/constants/contacts/withheld-contacts';
import { LoadAllContactsSuccess } from '@marlo/core/store/actions/contacts.actions';
import { render } from '../../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../../src/testing/store';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { TaskListScrollComponent } from './task-list-scroll.component';

const contacts = [
  new Contact({ id: 'a', phone: '1' }),
  new Contact({ id: 'b' }),
  new Contact({ id: 'c', phone_override: '3' }),
  new Contact({ id: 'withheld', phone: '4', email: BRAND_PARTNER_EMAIL }),
];
const tasks = ['c', 'b', 'c', 'unknown', 'a'].map(
  (contact_id, index) => new Task({ id: `t${index}`, contact_id, task_type: TaskType.Checkin }),
);

describe('the long list', () => {
  function open(inputs: Record<string, unknown>) {
    TestBed.configureTestingModule({ providers: [provideWholeStore([]), MarloModalService] });
    TestBed.inject(Store).dispatch(new LoadAllContactsSuccess(contacts));
    const { instance } = render(TaskListScrollComponent, inputs);
    const heard: (readonly string[])[] = [];
    instance.selectedContacts.subscribe(ids => heard.push(ids));
    return { instance, heard };
  }

  it.each([
    ['contacts', { items: contacts, twoColumn: true }, ['a', 'c']],
    ['tasks', { items: tasks }, ['c', 'a']],
  ])('selects of all %s those with a phone, once each, and then none', (_, inputs, ids) => {
    const { instance, heard } = open(inputs);
    instance.toggleAll();
    instance.toggleAll();
    expect(heard).toEqual([ids, []]);
  });

  it("takes a task's contact out of the selection, and appends it again", () => {
    const { instance, heard } = open({ items: tasks, selectedContacts: Object.freeze(['c', 'a']) });
    instance.toggleSelectedTask(tasks[0]);
    instance.toggleSelectedTask(tasks[2]);
    expect(heard).toEqual([['a'], ['a', 'c']]);
  });
});
