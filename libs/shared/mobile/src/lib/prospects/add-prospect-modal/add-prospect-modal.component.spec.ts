import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { AddProspectStep } from '@marlo/core/components/prospects/add-prospect-step';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { AddContactSuccess, UpdateContactSuccess } from '@marlo/core/store/actions/contacts.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { ContactNotesEffects } from '@marlo/core/store/effects/contact-notes.effects';
import { ContactsEffect } from '@marlo/core/store/effects/contacts.effects';
import { ProspectsEffect } from '@marlo/core/store/effects/prospects.effects';
import { TasksEffect } from '@marlo/core/store/effects/tasks.effects';
import { selectAllContacts } from '@marlo/core/store/selectors/contacts.selectors';
import { render } from '../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { answerWrites } from '../../../../../../../src/testing/writes';
import { ToastService } from '../../common/toast/toast.service';
import { MarloModalService } from '../../services/marlo-modal.service';
import { AddProspectModalComponent } from './add-prospect-modal.component';

const toasts = () =>
  TestBed.inject(ToastService)
    .toasts()
    .map(({ message }) => message);

/** The wizard at its note step, with a note. */
function atNote({ done = false, contact = new Contact({ first_name: '<b>Mei' }) } = {}) {
  const view = render(AddProspectModalComponent, { contact, step: AddProspectStep.ReachoutScheduler });
  const wizard = view.instance;
  view.act(() => wizard.setDate(new Date(), done));
  view.act(() => wizard.note.set('Likes lavender'));
  return {
    ...view,
    wizard,
    close: vi.spyOn(wizard, 'close'),
    noteOnProfile: () => wizard.updateNoteAttachedType(contact),
    async answer(...refused: string[]) {
      const sent = await answerWrites(...refused);
      view.fixture.detectChanges();
      return sent;
    },
  };
}

beforeEach(() => {
  vi.setSystemTime('2027-01-13T09:00');
  TestBed.configureTestingModule({
    providers: [
      provideWholeStore([ContactNotesEffects, ContactsEffect, ProspectsEffect, TasksEffect]),
      { provide: MarloModalService, useValue: {} },
    ],
  });
  TestBed.inject(Store).dispatch(new GetUserSuccess(new MarloUser({ pk: 1 })));
});
afterEach(() => vi.useRealTimers());

describe('adding a prospect', () => {
  it('saves once for two taps, minds no other new contact, and says so when it is stored', async () => {
    const { wizard, answer, close } = atNote();
    wizard.updateTags(['Yoga']);
    wizard.buttonFn();
    wizard.buttonFn();
    TestBed.inject(Store).dispatch(new AddContactSuccess(new Contact({ id: 'synced' })));
    expect(toasts()).toEqual([]);
    expect(await answer()).toMatchObject([
      ['POST contacts', { contact_type: 'prospect', tags: ['Yoga'] }],
      ['POST tasks', { task_type: 'reach_out', notes: 'Likes lavender', created_by_marlo: false }],
    ]);
    expect(toasts()).toEqual(['<b>Mei is added, with a reach‑out.']);
    expect(close).toHaveBeenCalledOnce();
  });

  it.each([
    ['POST contacts', ['POST contacts', 'POST tasks', 'POST contact-notes']],
    ['POST tasks', ['POST tasks', 'POST contact-notes']],
    ['POST contact-notes', ['POST contact-notes']],
  ])('after a refused %s, the second try sends %j', async (refused, again) => {
    const { tap, answer, close, noteOnProfile } = atNote();
    noteOnProfile();
    tap('Save');
    const [[first]] = await answer(refused);
    expect([toasts(), close.mock.calls]).toEqual([[], []]);
    // whoever gives up here finds the prospect, and adds them no second time
    expect(TestBed.inject(Store).selectSignal(selectAllContacts)()).toHaveLength(first === refused ? 0 : 1);
    tap('Save');
    expect((await answer()).map(([name]) => name)).toEqual(again);
    expect(close).toHaveBeenCalledOnce();
  });

  it('makes a prospect of a stored contact, as that is stored now', async () => {
    const contact = new Contact({ id: 'c', first_name: 'Mei', contact_type: ContactType.Upline });
    const store = TestBed.inject(Store);
    store.dispatch(new AddContactSuccess(contact));
    const { wizard, tap, answer, close } = atNote({ contact });
    wizard.updateTags(['Yoga']);
    store.dispatch(new UpdateContactSuccess(new Contact({ ...contact, tags: ['since'] })));
    tap('Save');
    expect(await answer()).toMatchObject([
      ['PATCH contacts', { contact_type: 'prospect', tags: ['Yoga', 'since'] }],
      ['POST tasks', { contact_id: 'c' }],
    ]);
    expect(close).toHaveBeenCalledOnce();
  });

  it('reaches out to a stored contact whose new type is refused, and then tries only the type again', async () => {
    const { tap, answer, close, noteOnProfile } = atNote({ contact: new Contact({ id: 'c', first_name: 'Mei' }) });
    TestBed.inject(Store).dispatch(new AddContactSuccess(new Contact({ id: 'c', first_name: 'Mei' })));
    noteOnProfile();
    for (const expected of [['PATCH contacts', 'POST tasks', 'POST contact-notes'], ['PATCH contacts']]) {
      tap('Save');
      expect((await answer('PATCH contacts')).map(([name]) => name)).toEqual(expected);
    }
    expect(close).not.toHaveBeenCalled();
  });

  it('a note that is edited after a refused type takes the place of its first text', async () => {
    const contact = new Contact({ id: 'c', first_name: 'Mei' });
    TestBed.inject(Store).dispatch(new AddContactSuccess(contact));
    const { wizard, tap, answer } = atNote({ contact });
    tap('Save');
    await answer('PATCH contacts');
    wizard.note.set('Likes lavender and mint');
    tap('Save');
    expect(await answer()).toContainEqual([
      'PATCH tasks',
      expect.objectContaining({ notes: 'Likes lavender and mint' }),
    ]);
  });

  it('"already done" holds for the days of its own calendar alone', async () => {
    const contact = new Contact({ first_name: 'Mei' });
    const { tap, buttonNames } = render(AddProspectModalComponent, {
      contact,
      step: AddProspectStep.ReachoutScheduler,
    });
    tap('Already done');
    tap('Back');
    expect(buttonNames()).not.toContain('Next');
    tap('Tomorrow');
    tap('Save');
    const [, [, reachout]] = await answerWrites();
    expect(reachout['completed']).toBeFalsy();
  });

  describe('whose reach-out is already done', () => {
    async function atFollowup(onProfile = true) {
      const view = atNote({ done: true });
      if (onProfile) {
        view.noteOnProfile();
      }
      view.tap('Save');
      const [, [, reachout]] = await view.answer();
      expect(reachout).toMatchObject({ completed: true });
      expect(!reachout['notes']).toBe(onProfile);
      return view;
    }

    it('schedules a follow-up, which takes the notes of the later visits', async () => {
      const { tap, answer, wizard } = await atFollowup();
      tap('Tomorrow');
      vi.setSystemTime('2027-01-13T09:01');
      expect((await answer())[0][1]['notes']).toBeFalsy();
      expect(toasts()).toContain('A follow‑up with <b>Mei is planned in 1 day.');
      for (const notes of ['Bring a sample', 'Bring a sample\nCall first']) {
        tap('Add note and tags');
        wizard.note.set(notes.split('\n').at(-1)!);
        tap('Save');
        expect(await answer()).toMatchObject([['PATCH tasks', { id: wizard.nextTask()!.id, notes }]]);
        expect(wizard.step()).toBe(AddProspectStep.FollowupFinalize);
      }
    });

    it("leaves the reach-out's note where it is: a new tag doesn't move it, and a new text goes below it", async () => {
      const { tap, answer, wizard } = await atFollowup(false);
      tap('Tomorrow');
      await answer();
      tap('Add note and tags');
      wizard.updateTags(['Yoga']);
      tap('Save');
      expect((await answer()).map(([name]) => name)).toEqual(['PATCH contacts']);
      tap('Add note and tags');
      wizard.updateNoteAttachedType(wizard['reachoutDraft']);
      wizard.note.set('Has two cats');
      tap('Save');
      const notes = 'Likes lavender\nHas two cats';
      expect(await answer()).toMatchObject([['PATCH tasks', { id: wizard.task()!.id, notes }]]);
    });

    it('waits for a follow-up under way, saves new tags, and no note twice', async () => {
      const { tap, answer, wizard, noteOnProfile } = await atFollowup();
      tap('Tomorrow');
      tap('Add note and tags');
      noteOnProfile();
      wizard.updateTags(['Yoga']);
      tap('Save');
      expect(await answer()).toMatchObject([
        ['POST tasks', { task_type: 'follow_up' }],
        ['PATCH contacts', { tags: ['Yoga'] }],
      ]);
    });

    it('asks for the day again when the follow-up is refused', async () => {
      const { tap, answer } = await atFollowup();
      tap('Tomorrow');
      await answer('POST tasks');
      tap('In 2 weeks');
      expect(await answer()).toMatchObject([['POST tasks', { task_type: 'follow_up' }]]);
    });
  });
});
