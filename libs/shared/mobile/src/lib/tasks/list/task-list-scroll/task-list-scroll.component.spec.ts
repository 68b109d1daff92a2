import { TestBed } from '@angular/core/testing';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Task } from '@marlo/core/classes/tasks/task';
import { TaskType } from '@marlo/core/constants/task-types';
import { LoadAllContactsSuccess } from '@marlo/core/store/actions/contacts.actions';
import { Store } from '@ngrx/store';
import { render } from '../../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../../src/testing/store';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { TaskListScrollComponent } from './task-list-scroll.component';

it.each([
  [true, ['a', 'c']],
  [false, ['c', 'a']],
])(
  '"select all" takes those with a phone number once each, in the list’s order; in two columns: %s',
  (twoColumn, ids) => {
    TestBed.configureTestingModule({ providers: [provideWholeStore([]), MarloModalService] });
    const contacts = ['a', 'b', 'c'].map(id => new Contact({ id, phone: id === 'b' ? '' : '+1 512 555 0147' }));
    TestBed.inject(Store).dispatch(new LoadAllContactsSuccess(contacts));
    const tasks = ['c', 'b', 'gone', 'a', 'c'].map((contact_id, id) => new Task({ id: `${id}`, contact_id }));
    const { instance } = render(TaskListScrollComponent, { twoColumn, items: twoColumn ? contacts : tasks });
    instance.toggleAll();
    expect(instance.selectedContacts()).toEqual(ids);
    instance.toggleAll();
    expect(instance.selectedContacts()).toEqual([]);
  },
);

it("the long list takes a task's contact out of the selection, and appends it again", () => {
  TestBed.configureTestingModule({ providers: [provideWholeStore([]), MarloModalService] });
  const items = ['c', 'b', 'c'].map(
    (contact_id, index) => new Task({ id: `t${index}`, contact_id, task_type: TaskType.Checkin }),
  );
  const { instance } = render(TaskListScrollComponent, { items, selectedContacts: Object.freeze(['c', 'a']) });
  const heard: (readonly string[])[] = [];
  instance.selectedContacts.subscribe(ids => heard.push(ids));
  instance.toggleSelectedTask(items[0]);
  instance.toggleSelectedTask(items[2]);
  expect(heard).toEqual([['a'], ['a', 'c']]);
});
