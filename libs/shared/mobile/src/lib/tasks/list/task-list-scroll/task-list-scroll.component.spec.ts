import { TestBed } from '@angular/core/testing';
import { Task } from '@marlo/core/classes/tasks/task';
import { TaskType } from '@marlo/core/constants/task-types';
import { render } from '../../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../../src/testing/store';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { TaskListScrollComponent } from './task-list-scroll.component';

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
