/*
 * Reads the phone's address book, hands the entries to the store for import and leaves for the
 * daily page without waiting for the result. Before the import, the user's existing contacts must
 * be loaded, because they are mapped and passed along with the entries. A failure on the way sets
 * the error signals, and these decide what the single button says and does: start, open the
 * phone's settings, or leave.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, computed, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { translate } from '@jsverse/transloco';
import { filter, firstValueFrom, timeout, timer } from 'rxjs';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { DarkModeService } from '@marlo/core/services/common/dark-mode.service';
import { ContactService, MOBILE_FULL_SYNC } from '@marlo/core/services/contacts/contact.service';
import { ErrorTrackerService } from '@marlo/core/services/platform/error-tracker.service';
import { PhoneSettingsService } from '@marlo/core/services/platform/phone-settings.service';
import {
  PHONEBOOK_PERMISSION_DENIED,
  PhonebookEntry,
  PhonebookService,
} from '@marlo/core/services/platform/phonebook.service';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { StorageSyncFacade } from '@marlo/core/store/facades/storage-sync.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { loadPhoneNumbers } from '@marlo/core/utils/phone-numbers';
import { EmptyStateComponent } from '../../../common/empty-state/empty-state.component';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { ToastService } from '../../../common/toast/toast.service';
import { MarloModalService } from '../../../services/marlo-modal.service';

/** The progress view stands before the phone's question, or its long read, takes over. */
const READ_DELAY_MS = 500;
/**
 * The longest wait for the user's own contacts. When it runs out, the sync ends in the error view.
 */
const OWN_CONTACTS_LIMIT_MS = 20_000;

/** Reads the phone's whole address book. The store imports it while the user is back on their day. */
@Component({
  selector: 'sync-contacts-modal',
  imports: [EmptyStateComponent, ModalLayoutComponent, TranslationRootModule],
  templateUrl: './sync-contacts-modal.component.html',
  styleUrl: './sync-contacts-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SyncContactsModalComponent {
  private readonly contactService = inject(ContactService);
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly darkModeService = inject(DarkModeService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly errorTracker = inject(ErrorTrackerService);
  private readonly modalService = inject(MarloModalService);
  private readonly phoneSettings = inject(PhoneSettingsService);
  private readonly router = inject(Router);
  private readonly storageSyncFacade = inject(StorageSyncFacade);
  private readonly toastService = inject(ToastService);
  protected readonly phonebook = inject(PhonebookService);

  readonly onboarding = input(false);

  /**
   * Read only when the import starts, after the wait for loading, so the mapping is built from
   * what the store holds by then.
   */
  private readonly existingContacts = toSignal(this.contactsFacade.allContacts$, { initialValue: [] });
  private readonly importingError = toSignal(this.contactsFacade.contactsImportError$);
  protected readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  protected readonly syncingFromPhone = signal(false);
  /**
   * Without a phonebook the modal opens in its error state, and the button then reads 'back'. The
   * initialiser uses `phonebook`, so that field must stay declared above.
   */
  protected readonly error = signal(!this.phonebook.isAvailable);
  protected readonly contactPermissionError = signal(false);
  protected readonly showsError = computed(() => this.error() || !!this.importingError());
  /**
   * Follows the same branches as `buttonFn`, so change both together. An import error from the
   * store alone shows the error but leaves the button at 'next', which starts a sync again.
   */
  protected readonly textFn = computed(() =>
    !this.error() ? 'next' : this.contactPermissionError() ? 'go_to_settings' : 'back',
  );
  protected readonly steps = [
    { icon: 'icon-mobile-contact', text: 'retrieving_ellipsis' },
    { icon: 'icon-search', text: 'analyzing_ellipsis' },
    { icon: 'icon-prospects-outline', text: 'recommending_ellipsis' },
  ];

  protected get picture(): string {
    return this.darkModeService.picture('import-contacts');
  }

  constructor() {
    // Clears what an earlier import left in the store before this one begins.
    this.contactsFacade.resetImportedContacts();
  }

  buttonFn(): void {
    if (!this.error()) {
      void this.syncFromPhone();
    } else if (this.contactPermissionError()) {
      void this.goToSettings();
    } else {
      this.goToProspects();
    }
  }

  async syncFromPhone(): Promise<void> {
    // One sync at a time. After a successful one the flag stays set, since the modal is being
    // dismissed.
    if (this.syncingFromPhone()) {
      return;
    }
    this.syncingFromPhone.set(true);
    try {
      await firstValueFrom(timer(READ_DELAY_MS));
      const entries = await this.phonebook.readAll();
      // Comes after the read, so a refused permission ends the sync before any wait for contacts.
      await this.untilKnownPeopleCanBeTold();
      // The waits above can outlast the modal. Without this check, a user who has closed it would
      // still get the import and be taken to another page.
      if (!this.destroyRef.destroyed) {
        this.import(entries);
      }
    } catch (error) {
      this.error.set(true);
      this.syncingFromPhone.set(false);
      // The rejection may be an object with a `code` or the bare code itself. `{ code: X }` is
      // compared as X; a plain string X has no `code`, so the string itself is compared; null
      // passes through without throwing.
      this.contactPermissionError.set(((error as { code?: unknown })?.code ?? error) === PHONEBOOK_PERMISSION_DENIED);
      this.errorTracker.captureException(error, { marlo_error: MOBILE_FULL_SYNC });
    }
  }

  async goToSettings(): Promise<void> {
    // The toast tells the user when the settings could not be opened.
    if (!(await this.phoneSettings.openPrivacy())) {
      this.toastService.show(translate('sync.error.settings'));
    }
  }

  goToProspects(): void {
    this.leaveFor(this.onboarding() ? '/notifications' : '/app/lists');
  }

  /** Before the user's own contacts are in, everybody would pass for new. */
  private untilKnownPeopleCanBeTold(): Promise<unknown> {
    this.contactsFacade.loadLatestContactsOrAll();
    // The timeout stands after the filter, so a `false` doesn't restart the clock: `true` after 3
    // seconds resolves, while only `false` for 20 seconds rejects with a timeout error, which
    // `syncFromPhone` catches.
    const loaded$ = this.contactsFacade.contactsLoaded$.pipe(filter(Boolean), timeout(OWN_CONTACTS_LIMIT_MS));
    // Both must succeed, and a failure of either rejects the whole. The time limit covers only the
    // contacts, not the loading of the phone numbers.
    return Promise.all([firstValueFrom(loaded$), loadPhoneNumbers()]);
  }

  /** The page's header resumes the saving when the import has ended. */
  private import(entries: PhonebookEntry[]): void {
    // Paused before the import is started, so that its first changes already fall within the
    // pause.
    this.storageSyncFacade.pauseSave();
    this.contactsFacade.importPhoneContacts(entries, this.contactService.getContactMapping(this.existingContacts()));
    this.leaveFor('/app/daily');
  }

  private leaveFor(path: string): void {
    // Closes the whole stack of modals, not just this one, so that none is left lying over the
    // page navigated to.
    this.modalService.dismissAll();
    void this.router.navigateByUrl(path);
  }
}
