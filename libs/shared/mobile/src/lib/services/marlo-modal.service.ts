import { Injectable, Type, inject, reflectComponentType } from '@angular/core';
import { ModalController, ModalOptions } from '@ionic/angular/standalone';
import { TranslocoService } from '@jsverse/transloco';
import { nextTurn } from '@marlo/core/utils/in-turns';
import { runOutsideZone } from '@marlo/core/utils/run-outside-zone';
import { defer, firstValueFrom, timeout } from 'rxjs';
import { ToastService } from '../common/toast/toast.service';
import type { InputsAnd, ResultOf } from './modal-types';
import { MarloMeta, Modal, ModalEntry, OpenModals } from './open-modals';
import { findWayBack, goWayBack, keepWayBack } from './way-back';

/** Until then no other modal opens. */
const LOAD_LIMIT_MS = 10_000;

/** The looks of modals that leave the screen behind them in sight. */
const SHEETS: readonly unknown[] = ['mini-pad-modal', 'text-modal'];

/** A modal's content, by its class; or by its tag, where importing the class would close a circle. */
type Content = Type<unknown> | string;

type Look = Pick<ModalOptions, 'cssClass' | 'showBackdrop' | 'backdropDismiss' | 'animated' | 'enterAnimation' | 'id'>;

export interface OpenOptions extends Look, MarloMeta {
  /** Closes the modals whose place the new one takes. They stay if its code can't be loaded. */
  closeFirst?: () => void;
  /** Runs once the modal has moved in. */
  onShown?: () => void;
  /** The answer comes as the modal begins to close, for an opener that shows its effect behind it. */
  answersEarly?: boolean;
}

/** All texts are finished ones. */
export interface Question {
  /** Stands above the text, where the question needs more than a line. */
  heading?: string;
  modalText: string;
  confirmationText: string;
  cancelText?: string;
  /** For a step that destroys something. */
  danger?: boolean;
  /** Under which `dismiss` can take the question back. */
  id?: string;
}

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
  private readonly openModals = inject(OpenModals);
  private readonly toastService = inject(ToastService);
  private readonly transloco = inject(TranslocoService);

  /** The open modals of this route group, bottom first. */
  get activeModals(): readonly Modal[] {
    return this.entries.map(({ modal }) => modal);
  }

  private get entries(): readonly ModalEntry[] {
    return this.openModals.entries().filter(({ owner }) => owner === this);
  }

  /**
   * Loads a modal, shows it, and yields its answer once it has closed. There is none where the user has cancelled or
   * closed the modal behind it before it came, where the code can't be loaded (a notice says so), and for a tap while
   * another modal is on its way.
   */
  async open<C>(
    load: () => Promise<Type<C>>,
    ...[inputs, options]: InputsAnd<NoInfer<C>, OpenOptions>
  ): Promise<ResultOf<C> | undefined> {
    const { onShown, answersEarly, ...others }: OpenOptions = options ?? {};
    const modal = await this.prepare(load, inputs ?? {}, others);
    if (!modal) {
      return undefined;
    }
    const closed = answersEarly ? modal.onWillDismiss<ResultOf<C>>() : modal.onDidDismiss<ResultOf<C>>();
    await this.present(modal);
    onShown?.();
    return (await closed).data;
  }

  /** Asks a yes/no question on a sheet. Only the confirming button is a yes. */
  async confirm({ cancelText = this.transloco.translate('cancel'), id, ...question }: Question): Promise<boolean> {
    const answer = await this.open(
      () => import('../common/confirmation-modal/confirmation-modal.component').then(m => m.ConfirmationModalComponent),
      { ...question, cancelText },
      { cssClass: 'mini-pad-modal', ...(id && { id }) },
    );
    return answer === true;
  }

  /** Creates a modal of a class that is at hand; the caller presents it. Screens use `open`. */
  async openModal({ componentProps, ...options }: ModalOptions): Promise<Modal> {
    const { marloMeta, ...inputs } = (componentProps ?? {}) as { marloMeta?: MarloMeta };
    const modal = await this.modalController.create({ ...options, componentProps: inputs });
    const entry = { ...marloMeta, modal, owner: this };
    this.openModals.add(entry);
    // a walk back may have dropped the modal before its opener shows it
    modal.addEventListener('ionModalWillPresent', () => {
      this.openModals.add(entry);
      this.openModals.hideCovered();
    });
    // the user may close it without us: by its backdrop, or the phone's back gesture
    void modal.onWillDismiss().then(() => this.openModals.remove(modal));
    void modal.onDidDismiss().then(() => {
      this.openModals.releasePage();
      // the modal leaves the page first
      runOutsideZone(() => setTimeout(() => goWayBack(modal, this.openModals.entries().at(-1)?.modal ?? null)));
    });
    return modal;
  }

  /** Closes the modal with the given id, once; without one, the topmost on the screen. Its opener gets `data`. */
  async dismiss(data?: unknown, id?: string): Promise<boolean> {
    const entries = this.openModals.entries();
    if (id === undefined) {
      this.openModals.remove(entries.at(-1)?.modal);
      // refused where none is open
      return this.modalController.dismiss(data).catch(() => false);
    }
    const modal = entries.findLast(entry => entry.modal.id === id)?.modal;
    return modal ? this.close(modal, data) : false;
  }

  /** Whether the element stands in the topmost modal, with no other one on its way. Effects follow it. */
  isOnTop(element: Element): boolean {
    return !this.openModals.isLoading() && !!this.openModals.entries().at(-1)?.modal.contains(element);
  }

  dismissAll(): void {
    this.closeEach(this.entries);
  }

  /** For the phone's back button. What lies over a form closes alone, or all that was typed would go with it. */
  goBack(): void {
    const choices = document.querySelector('ion-action-sheet');
    const top = this.openModals.entries().at(-1)?.modal;
    if (document.querySelector('.cdk-overlay-pane')) {
      // calendars and popovers wait there for this key
      document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
    } else if (choices) {
      void choices.dismiss();
    } else if (top && SHEETS.includes(top.cssClass)) {
      void this.close(top);
    } else {
      this.dismissAllEverywhere();
    }
  }

  /** Closes the modals of every route group. */
  dismissAllEverywhere(): void {
    // a drop-down's choices are an overlay of Ionic's own
    document.querySelectorAll('ion-action-sheet').forEach(choices => void choices.dismiss());
    this.closeEach(this.openModals.entries());
  }

  /** Closes every modal with another content, also those below. */
  dismissUntil(content: Content): void {
    this.dismissUntilOneOf([content]);
  }

  dismissUntilOneOf(contents: readonly Content[]): void {
    const isToStay = ({ modal }: ModalEntry) => {
      const component = modal.component as Type<unknown>;
      return contents.some(content => content === component || content === reflectComponentType(component)?.selector);
    };
    this.closeEach(this.entries.filter(entry => !isToStay(entry)).toReversed());
  }

  dismissUntilMilestone(): void {
    const staying = this.entries.findLastIndex(entry => entry.isMilestone);
    this.closeEach(this.entries.slice(staying + 1).toReversed());
  }

  /** For a contact that is gone. Also those below other modals: all that they offer would be refused. */
  dismissAllForContactId(contactId: string): void {
    this.closeEach(
      this.entries.filter(entry => entry.contactId !== undefined && entry.contactId === contactId).toReversed(),
    );
  }

  private async prepare(
    load: () => Promise<Type<unknown>>,
    inputs: object,
    { closeFirst, isMilestone, contactId, ...look }: OpenOptions,
  ): Promise<Modal | undefined> {
    if (this.openModals.isLoading()) {
      return undefined;
    }
    this.openModals.isLoading.set(true);
    // before the tap shows its effect: the tapped button may go
    const wayBack = findWayBack();
    // what comes in now may be there before the code is
    const entering = new Set(this.openModals.entering);
    const opener = this.openModals.entries().at(-1);
    // who has closed the screen that they tapped is busy with another one
    const isOpenerGone = () => !!opener && !this.openModals.entries().includes(opener);
    try {
      const component = await firstValueFrom(defer(load).pipe(timeout(LOAD_LIMIT_MS)));
      // what the tap has changed is to be seen first
      await nextTurn();
      if (isOpenerGone() || entering.has(component)) {
        return undefined;
      }
      closeFirst?.();
      const given = Object.entries(inputs).filter(([, value]) => value !== undefined);
      const componentProps = { ...Object.fromEntries(given), marloMeta: { isMilestone, contactId } };
      const modal = await this.openModal({ ...look, component, componentProps });
      keepWayBack(modal, wayBack);
      return modal;
    } catch (error) {
      console.warn(error);
      if (!isOpenerGone()) {
        this.toastService.show(this.transloco.translate('global.error.screen_not_loaded'));
      }
      return undefined;
    } finally {
      this.openModals.isLoading.set(false);
    }
  }

  private async present(modal: Modal): Promise<void> {
    const component = modal.component as Type<unknown>;
    this.openModals.entering.add(component);
    try {
      await modal.present();
    } catch (error) {
      // the content has thrown, and nothing of it shows
      this.openModals.remove(modal);
      modal.remove();
      this.toastService.show(this.transloco.translate('global.error.generic'));
      throw error;
    } finally {
      this.openModals.entering.delete(component);
    }
  }

  private closeEach(entries: readonly ModalEntry[]): void {
    entries.forEach(({ modal }) => void this.close(modal));
  }

  /** Unlike the controller, the modal itself also closes when it is asked on its way in. */
  private close(modal: Modal, data?: unknown): Promise<boolean> {
    this.openModals.remove(modal);
    return modal.dismiss(data);
  }
}
