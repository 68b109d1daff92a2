/*
 * Opens the phone import and the e-mail import as modals, each loaded by dynamic import when asked
 * for.
 */
import { MarloModalService, OpenOptions } from '../../services/marlo-modal.service';

/**
 * The caller's options are spread last, so a `showBackdrop` given there wins over the default of
 * false.
 */
export function openPhoneImport(
  modalService: MarloModalService,
  options?: OpenOptions,
  inputs: { onboarding?: boolean } = {},
): void {
  void modalService.open(
    () => import('./sync-contacts-modal/sync-contacts-modal.component').then(m => m.SyncContactsModalComponent),
    inputs,
    { showBackdrop: false, ...options },
  );
}

export function openEmailImport(modalService: MarloModalService, options?: OpenOptions): void {
  void modalService.open(
    () =>
      import('./select-email-contacts-import/select-email-contacts-import.component').then(
        m => m.SelectEmailContactsImportComponent,
      ),
    {},
    { showBackdrop: false, ...options },
  );
}
