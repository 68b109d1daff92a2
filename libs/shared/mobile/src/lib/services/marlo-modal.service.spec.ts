import { TestBed } from '@angular/core/testing';
import { ModalController, ModalOptions } from '@ionic/angular/standalone';
import { MarloMeta, MarloModalService } from './marlo-modal.service';

class Profile {}
class List {}
class Form {}

/** What the service uses of an open modal. */
class FakeModal extends EventTarget {
  readonly id = `modal-${++FakeModal.count}`;
  readonly component: unknown;
  readonly componentProps: unknown;
  private close!: () => void;
  private readonly closed = new Promise<void>(resolve => (this.close = resolve));
  static count = 0;

  constructor({ component, componentProps }: ModalOptions) {
    super();
    Object.assign(this, { component, componentProps });
  }
  onDidDismiss = () => this.closed;
  closeByBackdrop = () => this.close();
}

describe('MarloModalService', () => {
  let service: MarloModalService;
  let closed: string[];
  const open = (component: unknown, marloMeta?: MarloMeta) =>
    service.openModal({
      component,
      componentProps: { contact: 1, marloMeta },
    } as ModalOptions) as unknown as Promise<FakeModal>;

  beforeEach(() => {
    closed = [];
    TestBed.configureTestingModule({
      providers: [
        MarloModalService,
        {
          provide: ModalController,
          useValue: {
            create: async (options: ModalOptions) => new FakeModal(options),
            dismiss: async (_data: unknown, _role: unknown, id: string) => !!closed.push(id),
          },
        },
      ],
    });
    service = TestBed.inject(MarloModalService);
  });

  it('hands the content its inputs, and keeps its own notes to itself', async () => {
    const modal = await open(Profile, { isMilestone: true });
    expect(modal.componentProps).toEqual({ contact: 1 });
  });

  it('closes a modal once, and not the one under it', async () => {
    const [, top] = [await open(List), await open(Form)];
    expect(await service.dismiss(undefined, top.id)).toBe(true);
    expect(await service.dismiss(undefined, top.id)).toBe(false);
    expect(closed).toEqual([top.id]);
    expect(service.activeModals).toHaveLength(1);
  });

  it('forgets a modal that the user closed by its backdrop', async () => {
    const list = await open(List);
    const form = await open(Form);
    form.closeByBackdrop();
    await Promise.resolve();
    await service.dismiss();
    expect(closed).toEqual([list.id]);
  });

  it('goes back to the nearest milestone, top first', async () => {
    await open(List, { isMilestone: true });
    const milestone = await open(Profile, { isMilestone: true });
    const [first, second] = [await open(Form), await open(Form)];
    service.dismissUntilMilestone();
    expect(closed).toEqual([second.id, first.id]);
    expect(service.activeModals.at(-1)).toBe(milestone);
  });

  it('closes the top modals of a contact that is gone', async () => {
    const other = await open(Profile, { contactId: 'a' });
    await open(Profile, { contactId: 'b' });
    await open(Form, { contactId: 'b' });
    service.dismissAllForContactId('b');
    expect(service.activeModals).toEqual([other]);
  });

  it('leaves only modals of the wanted classes', async () => {
    const list = await open(List);
    const profile = await open(Profile);
    await open(Form);
    service.dismissUntilOneOf([List, Profile]);
    expect(service.activeModals).toEqual([list, profile]);
    service.dismissUntil(List);
    expect(service.activeModals).toEqual([list]);
  });
});
