import { Injectable, inject } from '@angular/core';
import { ModalController, ModalOptions } from '@ionic/angular/standalone';

/** What the service needs to know of a modal to close back to it, or past it. */
export interface MarloMeta {
  /** Flows that end return to this modal. */
  isMilestone?: boolean;
  /** The contact whose modal this is. */
  contactId?: string;
}

type Modal = Awaited<ReturnType<ModalController['create']>>;
type ContentClass = ModalOptions['component'];

export const MarloModalIDs = {
  AddCampaignModal: 'ADD_CAMPAIGN_MODAL',
  AddTaskModal: 'ADD_TASK_MODAL',
  AssignToOrder: 'ASSIGN_TO_ORDER',
  Prospects: 'PROSPECTS',
  CustomerCare: 'CUSTOMER_CARE',
  CustomList: 'CUSTOM_LIST',
  TaskPad: 'TASK_PAD',
  ContactProfile: 'CONTACT_PROFILE',
  DeleteContact: 'DELETE_CONTACT_MODAL',
  ContactsModal: 'CONTACTS_MODAL',
  ShareContentDirect: 'SHARE_CONTENT_DIRECT',
  MergeContactModal: 'MERGE_CONTACT_MODAL',
} as const;

/**
 * The one way in which screens open and close modals. Each route group has its own,
 * so that what a modal opens sees the same services as the screen behind it.
 */
@Injectable()
export class MarloModalService {
  private readonly modalController = inject(ModalController);
  private readonly metas = new WeakMap<Modal, MarloMeta>();

  /** The open modals, bottom first. */
  activeModals: readonly Modal[] = [];

  /** Creates a modal; the caller presents it. */
  async openModal({ componentProps, ...options }: ModalOptions): Promise<Modal> {
    const { marloMeta, ...inputs } = (componentProps ?? {}) as { marloMeta?: MarloMeta };
    const modal = await this.modalController.create({ ...options, componentProps: inputs });
    this.metas.set(modal, marloMeta ?? {});
    this.remember(modal);
    // a walk back may have dropped the modal before its opener shows it
    modal.addEventListener('ionModalWillPresent', () => this.remember(modal));
    // the user may close it without us: by its backdrop, or the phone's back gesture
    void modal.onDidDismiss().then(() => this.forget(modal));
    return modal;
  }

  /** Closes the top modal, or the one with the given id, once. Its opener gets `data`. */
  async dismiss(data?: unknown, id = this.activeModals.at(-1)?.id): Promise<boolean> {
    const modal = this.activeModals.find(active => active.id === id);
    if (!modal) {
      return false;
    }
    this.forget(modal);
    return this.modalController.dismiss(data, undefined, id);
  }

  dismissAll(): void {
    this.close(this.activeModals);
  }

  /** Closes every modal whose content is of another class. */
  dismissUntil(component: ContentClass): void {
    this.dismissUntilOneOf([component]);
  }

  dismissUntilOneOf(components: readonly ContentClass[]): void {
    this.close(this.activeModals.filter(modal => !components.includes(modal.component!)).toReversed());
  }

  dismissUntilMilestone(): void {
    this.closeWhile(modal => !this.metas.get(modal)?.isMilestone);
  }

  dismissAllForContactId(contactId: string): void {
    this.closeWhile(modal => this.metas.get(modal)?.contactId === contactId);
  }

  private closeWhile(isToClose: (modal: Modal) => boolean): void {
    const staying = this.activeModals.findLastIndex(modal => !isToClose(modal));
    this.close(this.activeModals.slice(staying + 1).toReversed());
  }

  private close(modals: readonly Modal[]): void {
    this.activeModals = this.activeModals.filter(modal => !modals.includes(modal));
    for (const modal of modals) {
      // refused where the modal has closed already, or was never shown
      this.modalController.dismiss(undefined, undefined, modal.id).catch(() => false);
    }
  }

  private remember(modal: Modal): void {
    if (!this.activeModals.includes(modal)) {
      this.activeModals = [...this.activeModals, modal];
    }
  }

  private forget(modal: Modal): void {
    this.activeModals = this.activeModals.filter(other => other !== modal);
  }
}
