import {
  Component,
  EnvironmentInjector,
  booleanAttribute,
  createEnvironmentInjector,
  inject,
  input,
  model,
} from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ModalController, ModalOptions } from '@ionic/angular/standalone';
import { ToastService } from '../common/toast/toast.service';
import { MarloModalService } from './marlo-modal.service';
import { MarloMeta } from './open-modals';
import { OwnModal } from './own-modal';

class Profile {}
class Form {}

@Component({ selector: 'a-list', template: '' })
class List {}

@Component({ template: '', providers: [OwnModal] })
class Picker {
  readonly ownModal = inject<OwnModal<number>>(OwnModal);
  readonly title = input.required<string>();
  readonly hint = input<string>();
  readonly max = input(3);
  readonly isOpen = input(false, { transform: booleanAttribute });
  readonly chosen = model<readonly number[]>([]);
}

let created: FakeModal[];
let closed: FakeModal[];

/** What the service uses of a modal. */
class FakeModal extends EventTarget {
  readonly id = `modal-${created.push(this)}`;
  readonly componentProps: unknown;
  isShown = false;
  ariaHidden: string | null = null;
  private close!: (result: { data: unknown }) => void;
  private readonly closing = new Promise(resolve => (this.close = resolve));

  constructor(options: ModalOptions) {
    super();
    Object.assign(this, options);
  }
  onWillDismiss = () => this.closing;
  onDidDismiss = () => this.closing;

  async present(): Promise<void> {
    this.isShown = true;
    this.dispatchEvent(new Event('ionModalWillPresent'));
    await new Promise(resolve => setTimeout(resolve, 300));
  }

  async dismiss(data?: unknown): Promise<boolean> {
    if (!this.isShown) {
      return false;
    }
    this.isShown = false;
    closed.push(this);
    this.close({ data });
    return true;
  }
}

const controller = {
  create: async (options: ModalOptions) => new FakeModal(options),
  dismiss: (data: unknown) => created.findLast(modal => modal.isShown)?.dismiss(data) ?? Promise.reject('none'),
};

describe('MarloModalService', () => {
  let service: MarloModalService;
  const create = (component: unknown, marloMeta?: MarloMeta, opener = service) =>
    opener.openModal({
      component,
      componentProps: { contact: 1, marloMeta },
    } as ModalOptions) as unknown as Promise<FakeModal>;
  const open = async (...args: Parameters<typeof create>) => {
    const modal = await create(...args);
    void modal.present();
    return modal;
  };
  const loadPicker = async () => Picker;
  const notices = () => TestBed.inject(ToastService).toasts();

  beforeEach(() => {
    vi.useFakeTimers();
    created = [];
    closed = [];
    TestBed.configureTestingModule({
      providers: [MarloModalService, { provide: ModalController, useValue: controller }],
    });
    service = TestBed.inject(MarloModalService);
  });

  afterEach(() => vi.useRealTimers());

  describe('opening in one call', () => {
    it('hands over the inputs that are given, and brings back the answer', async () => {
      const answer = service.open(loadPicker, { title: 'Pick', max: undefined });
      await vi.advanceTimersByTimeAsync(300);
      expect(created[0].componentProps).toStrictEqual({ title: 'Pick' });
      await service.dismiss(7, created[0].id);
      expect(await answer).toBe(7);
      expectTypeOf(await answer).toEqualTypeOf<number | undefined>();
    });

    it('has the compiler check the inputs', () => {
      const calls = () => [
        service.open(async () => List),
        service.open(loadPicker, { title: '', hint: '', max: 1, isOpen: '', chosen: [1] }),
        // @ts-expect-error there is a required input
        service.open(loadPicker),
        // @ts-expect-error the required one is missing
        service.open(loadPicker, { max: 1 }),
        // @ts-expect-error of another type
        service.open(loadPicker, { title: 1 }),
        // @ts-expect-error no input
        service.open(loadPicker, { title: '', titel: '' }),
        // @ts-expect-error it has none at all
        service.open(async () => List, { title: '' }),
      ];
      expectTypeOf(calls).toBeFunction();
    });

    it('opens nothing for a second tap, while the code loads or the modal comes in', async () => {
      void service.open(loadPicker, { title: 'first' });
      expect(await service.open(async () => List)).toBeUndefined();
      await vi.advanceTimersByTimeAsync(100);
      const second = service.open(loadPicker, { title: 'second' });
      await vi.advanceTimersByTimeAsync(0);
      expect(await second).toBeUndefined();

      // the modal is there before the code for this tap
      const late = service.open(() => new Promise<typeof Picker>(resolve => setTimeout(resolve, 300, Picker)), {
        title: 'late',
      });
      await vi.advanceTimersByTimeAsync(400);
      expect(await late).toBeUndefined();
      expect(created).toHaveLength(1);
    });

    it('asks anew though the last question was taken back on its way in', async () => {
      void service.open(loadPicker, { title: 'first' });
      await vi.advanceTimersByTimeAsync(100);
      void service.dismiss(undefined, created[0].id);
      void service.open(loadPicker, { title: 'second' });
      await vi.advanceTimersByTimeAsync(0);
      expect(service.activeModals).toEqual([created[1]]);
    });

    it.each([
      ['comes late', () => Promise.resolve(Picker)],
      ['fails', () => Promise.reject(new Error('offline'))],
    ])('leaves alone who has closed the tapped modal before the code %s', async (_, load) => {
      vi.spyOn(console, 'warn').mockImplementation(() => {});
      const list = await open(List);
      const answer = service.open(
        async () => {
          await service.dismiss(undefined, list.id);
          return load();
        },
        { title: '' },
      );
      await vi.advanceTimersByTimeAsync(0);
      expect(await answer).toBeUndefined();
      expect([created.length, notices().length]).toEqual([1, 0]);
    });

    it('lets a modal that is coming in open the next', async () => {
      void service.open(async () => List);
      await vi.advanceTimersByTimeAsync(100);
      void service.open(loadPicker, { title: '' });
      await vi.advanceTimersByTimeAsync(0);
      expect(service.activeModals).toHaveLength(2);
    });

    it.each([
      ['fails', () => Promise.reject(new Error('offline')), 0],
      ['hangs', () => new Promise<never>(() => {}), 10_000],
    ])('gives a notice when loading %s, closes nothing, and works again', async (_, load, wait) => {
      vi.spyOn(console, 'warn').mockImplementation(() => {});
      const sheet = await open(Form);
      const answer = service.open<List>(load, {}, { closeFirst: () => service.dismissAll() });
      await vi.advanceTimersByTimeAsync(wait);
      expect(await answer).toBeUndefined();
      expect(notices()).toHaveLength(1);
      expect(service.activeModals).toEqual([sheet]);

      void service.open(async () => List);
      await vi.advanceTimersByTimeAsync(0);
      expect(service.activeModals).toHaveLength(2);
    });

    it('hands over from a sheet to the next modal', async () => {
      const list = await open(List, { isMilestone: true });
      await open(Form);
      void service.open(async () => Profile, {}, { closeFirst: () => service.dismissUntilMilestone() });
      await vi.advanceTimersByTimeAsync(0);
      expect(service.activeModals).toEqual([list, created[2]]);
    });
  });

  it('hands the content its inputs, and keeps its own notes to itself', async () => {
    const modal = await open(Profile, { isMilestone: true });
    expect(modal.componentProps).toEqual({ contact: 1 });
  });

  it('closes a modal once, and not the one under it', async () => {
    const [, top] = [await open(List), await open(Form)];
    expect(await service.dismiss(undefined, top.id)).toBe(true);
    expect(await service.dismiss(undefined, top.id)).toBe(false);
    expect(closed).toEqual([top]);
    expect(service.activeModals).toHaveLength(1);
  });

  it('answers false where no modal is open', async () => {
    await create(List);
    expect(await service.dismiss()).toBe(false);
    expect(service.activeModals).toEqual([]);
  });

  it('forgets a modal that the user closed by its backdrop', async () => {
    const list = await open(List);
    const form = await open(Form);
    await form.dismiss();
    expect(service.activeModals).toEqual([list]);
    await service.dismiss();
    expect(closed).toEqual([form, list]);
  });

  it('shows screen readers what is on top, and nothing behind it', async () => {
    const page = document.body.appendChild(document.createElement('ion-router-outlet'));
    const modals = [await open(List), await open(Form)];
    const hidden = () => [page, ...modals].map(({ ariaHidden }) => ariaHidden);
    expect(hidden()).toEqual(['true', 'true', null]);
    await modals[1].dismiss();
    expect(hidden()).toEqual(['true', null, null]);
    await modals[0].dismiss();
    expect(hidden()).toEqual([null, null, null]);
    page.remove();
  });

  it('goes back to the nearest milestone, top first', async () => {
    await open(List, { isMilestone: true });
    const milestone = await open(Profile, { isMilestone: true });
    const [first, second] = [await open(Form), await open(Form)];
    service.dismissUntilMilestone();
    expect(closed).toEqual([second, first]);
    expect(service.activeModals.at(-1)).toBe(milestone);
  });

  it('keeps track of a modal that is shown after a walk has passed it', async () => {
    const next = await create(Form);
    service.dismissUntilMilestone();
    void next.present();
    expect(service.activeModals).toEqual([next]);
  });

  it('closes the modals of a contact that is gone, also those below others', async () => {
    await open(Form, { contactId: 'b' });
    const other = await open(Profile, { contactId: 'a' });
    const list = await open(List);
    await open(Profile, { contactId: 'b', isMilestone: true });
    await open(Form, { contactId: 'b' });
    service.dismissAllForContactId('c');
    expect(closed).toEqual([]);
    service.dismissAllForContactId('b');
    expect(service.activeModals).toEqual([other, list]);
  });

  it('leaves only modals of the wanted classes or tags, wherever they lie', async () => {
    const [list, profile, upperList] = [await open(List), await open(Profile), await open(List)];
    await open(Form);
    service.dismissUntilOneOf([List, Profile]);
    expect(service.activeModals).toEqual([list, profile, upperList]);
    service.dismissUntil('a-list');
    expect(service.activeModals).toEqual([list, upperList]);
    service.dismissUntil(Form);
    expect(service.activeModals).toEqual([]);
  });

  it('keeps the route groups apart, but for the back button', async () => {
    const other = createEnvironmentInjector([MarloModalService], TestBed.inject(EnvironmentInjector)).get(
      MarloModalService,
    );
    const [theirs, ours] = [await open(List, {}, other), await open(Form)];
    service.dismissAll();
    expect(closed).toEqual([ours]);
    const next = await open(Form);
    service.goBack();
    expect(closed).toEqual([ours, theirs, next]);
    expect(other.activeModals).toEqual([]);
  });

  it('closes a sheet alone at the back button, and the form under it with the next press', async () => {
    const form = await open(Form);
    void service.open(async () => List, {}, { cssClass: 'mini-pad-modal' });
    await vi.advanceTimersByTimeAsync(300);
    service.goBack();
    expect(service.activeModals).toEqual([form]);
    service.goBack();
    expect(service.activeModals).toEqual([]);
  });
});
