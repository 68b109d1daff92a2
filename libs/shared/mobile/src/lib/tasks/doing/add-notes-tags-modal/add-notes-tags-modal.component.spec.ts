import { TestBed } from '@angular/core/testing';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { changesOf } from '@marlo/core/classes/record';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { Task } from '@marlo/core/classes/tasks/task';
import { UserOrder } from '@marlo/core/classes/orders/user-order';
import { TaskType } from '@marlo/core/constants/task-types';
import { AddContactSuccess, UpdateContactSuccess } from '@marlo/core/store/actions/contacts.actions';
import { AddTaskSuccess, DeleteTaskSuccess, UpdateTaskSuccess } from '@marlo/core/store/actions/tasks.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { selectEntitiesContact } from '@marlo/core/store/selectors/contacts.selectors';
import { selectEntitiesTask } from '@marlo/core/store/selectors/tasks.selectors';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { UserOrdersFacade } from '@marlo/core/store/facades/user-orders.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { RecordGone } from '@marlo/core/utils/outcome';
import { Action, Store } from '@ngrx/store';
import { render } from '../../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../../src/testing/store';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { AddNoteTagsModalComponent } from './add-notes-tags-modal.component';

const contact = new Contact({ id: 'ann', first_name: 'Ann', tags: ['old', 'vip'] });
const task = new Task({ id: 'done', task_type: TaskType.Followup, notes: 'earlier' });
const followupTask = new Task({ id: 'next', task_type: TaskType.Followup });
const userOrder = new UserOrder({ id: 'order', notes: 'Gift wrap' });

describe('the note and tags after a task', () => {
  const dispatch = (action: Action) => TestBed.inject(Store).dispatch(action);
  const modalService = { open: vi.fn(), openModal: vi.fn() };
  let written: Record<string, unknown>[];
  let contacts: Contact[];
  let refused: 'note' | 'contact' | undefined;

  beforeEach(() => {
    [written, contacts, refused] = [[], [], undefined];
    modalService.openModal.mockReset().mockResolvedValue({ present() {} });
    TestBed.configureTestingModule({
      providers: [provideWholeStore([]), { provide: MarloModalService, useValue: modalService }],
    });
    dispatch(new GetUserSuccess(new MarloUser({ pk: 1, partner_mlm: 'aubrel' })));
    const into = (list: object[], kind: typeof refused) => async (value: object) => {
      list.push(value);
      return (refused === kind ? { ok: false, error: new Error() } : { ok: true, value }) as never;
    };
    vi.spyOn(TestBed.inject(ContactsFacade), 'addContactNote').mockImplementation(into(written, 'note'));
    vi.spyOn(TestBed.inject(TasksFacade), 'updateTask').mockImplementation(into(written, 'note'));
    vi.spyOn(TestBed.inject(UserOrdersFacade), 'updateUserOrder').mockImplementation(into(written, 'note'));
    vi.spyOn(TestBed.inject(ContactsFacade), 'updateContact').mockImplementation(into(contacts, 'contact'));
  });

  it.each([
    [{}, ["Ann's profile"], { contact_id: 'ann', notes: 'Called' }],
    [{ task }, ['Follow-up', "Ann's profile"], { id: 'done', notes: 'earlier\nCalled' }],
    [{ task, followupTask }, ['Follow-up', 'Scheduled follow‑up', "Ann's profile"], { id: 'next', notes: 'Called' }],
    [{ task, userOrder }, ['Order', "Ann's profile"], { id: 'order', notes: 'Gift wrap\nCalled' }],
  ])('goes to the newest item, once, and below its earlier note (%#)', (items, options, expected) => {
    const { instance, tap, texts } = render(AddNoteTagsModalComponent, { contact, ...items });
    expect(texts('option')).toEqual(options);
    instance.note.set('Called');
    tap('Next');
    tap('Next');
    expect(written).toMatchObject([expected]);
  });

  it('without a note saves the contact and the user all the same, and then says so', async () => {
    const updateUser = vi.spyOn(TestBed.inject(UserFacade), 'updateUser');
    const notifyUser = vi.spyOn(TestBed.inject(UserFacade), 'notifyUser');
    render(AddNoteTagsModalComponent, { contact, task }).instance.save();
    expect([written.length, contacts.length, updateUser.mock.calls.length]).toEqual([0, 1, 1]);
    expect(notifyUser).not.toHaveBeenCalled();
    await vi.waitFor(() => expect(notifyUser).toHaveBeenCalledWith('Note and tags saved'));
  });

  it('says only what the user has changed, whatever was stored while they typed', () => {
    dispatch(new AddTaskSuccess(task));
    dispatch(new AddContactSuccess(contact));
    const stored = <T>(selector: (state: object) => T) => TestBed.inject(Store).selectSignal(selector)();
    const { instance, tap } = render(AddNoteTagsModalComponent, {
      contact: stored(selectEntitiesContact)['ann'],
      task: stored(selectEntitiesTask)['done'],
    });
    instance.note.set('Called');
    instance.updateTags(['mine', 'old']);
    dispatch(new UpdateTaskSuccess(new Task({ ...task, completed: true, notes: 'since' })));
    dispatch(new UpdateContactSuccess(new Contact({ ...contact, city: 'Oslo', tags: ['vip', 'theirs'] })));
    tap('Next');
    expect([...written, ...contacts].map(changesOf)).toEqual([
      { id: 'done', notes: 'since\nCalled' },
      { id: 'ann', tags: ['mine', 'old'] },
    ]);
  });

  it('goes to the contact where its task has been deleted meanwhile', () => {
    dispatch(new AddTaskSuccess(task));
    const { instance, act, tap, texts } = render(AddNoteTagsModalComponent, { contact, task });
    instance.note.set('Called');
    act(() => dispatch(new DeleteTaskSuccess(task)));
    expect(texts('option')).toEqual(["Ann's profile"]);
    tap('Next');
    expect(written).toMatchObject([{ contact_id: 'ann', notes: 'Called' }]);
  });

  it.each([
    ['note', { note: 'Called', tagged: undefined }],
    ['contact', { note: '', tagged: { tags: ['mine'] } }],
  ] as const)('comes back after a refused %s with what is still to be saved', async (kind, unsaved) => {
    refused = kind;
    const { instance, tap } = render(AddNoteTagsModalComponent, { contact });
    instance.note.set('Called');
    instance.updateTags(['mine']);
    tap('Next');
    await vi.waitFor(() =>
      expect(modalService.openModal.mock.calls).toMatchObject([[{ componentProps: { unsaved } }]]),
    );
  });

  it('comes back with the tags as they are saved by then, so that one of them can be taken off again', async () => {
    dispatch(new AddContactSuccess(contact));
    refused = 'note';
    const first = render(AddNoteTagsModalComponent, { contact, task });
    first.instance.note.set('Called');
    first.instance.updateTags(['mine', 'old', 'vip']);
    first.tap('Next');
    await vi.waitFor(() => expect(modalService.openModal).toHaveBeenCalled());
    dispatch(new UpdateContactSuccess(new Contact(contacts[0])));
    const second = render(AddNoteTagsModalComponent, modalService.openModal.mock.calls[0][0].componentProps);
    second.instance.updateTags(['old', 'vip']);
    second.tap('Next');
    expect(changesOf(contacts[1])).toEqual({ id: 'ann', tags: ['old', 'vip'] });
  });

  it('stands there once, although it had arrived when its answer was lost', async () => {
    dispatch(new AddTaskSuccess(task));
    refused = 'note';
    const { instance, tap } = render(AddNoteTagsModalComponent, { contact, task });
    instance.note.set('Called');
    tap('Next');
    await vi.waitFor(() => expect(modalService.openModal).toHaveBeenCalled());
    dispatch(new UpdateTaskSuccess(new Task(written[0])));
    render(AddNoteTagsModalComponent, modalService.openModal.mock.calls[0][0].componentProps).tap('Next');
    expect(written[1]).toMatchObject({ id: 'done', notes: 'earlier\nCalled' });
  });

  it('do not come back for a contact that has been deleted', async () => {
    const gone = Promise.resolve({ ok: false as const, error: new RecordGone() });
    vi.spyOn(TestBed.inject(ContactsFacade), 'updateContact').mockReturnValue(gone);
    const { instance, tap } = render(AddNoteTagsModalComponent, { contact, task });
    instance.updateTags(['mine']);
    tap('Next');
    await new Promise(resolve => setTimeout(resolve));
    expect(modalService.openModal).not.toHaveBeenCalled();
  });

  it('can not be saved for a contact without a name', () => {
    const { tap, texts } = render(AddNoteTagsModalComponent, { contact: new Contact({ id: 'x' }), task });
    tap('Next');
    expect(texts('option')).toEqual(['Follow-up']);
    expect(contacts).toEqual([]);
  });
});
