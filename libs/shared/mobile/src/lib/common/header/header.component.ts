import { Location } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  EventEmitter,
  Output,
  booleanAttribute,
  inject,
  input,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { StorageSyncFacade } from '@marlo/core/store/facades/storage-sync.facade';
import { filter, merge, pairwise, withLatestFrom } from 'rxjs';
import { NotificationIconComponent } from '../../notifications/notification-icon/notification-icon.component';

/** The top bar of the app's full pages. It has the buttons that the page listens to. */
@Component({
  selector: 'header',
  imports: [NotificationIconComponent, TranslationRootModule],
  templateUrl: './header.component.html',
  styleUrl: './header.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // the bar inside is the page's banner
  host: { role: 'none' },
})
export class HeaderComponent {
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly storageSyncFacade = inject(StorageSyncFacade);
  private readonly location = inject(Location);

  /** Markup. */
  readonly title = input<string | null>();
  readonly showGoBack = input(false, { transform: booleanAttribute });
  readonly secondaryActionIcon = input<string>();
  /** Names the secondary button for those who can't see its icon. */
  readonly secondaryActionLabel = input<string>();
  readonly addActionIcon = input<string>();

  // only this kind of output tells whether somebody listens
  @Output() readonly goBackAction = new EventEmitter<void>();
  @Output() readonly secondaryAction = new EventEmitter<void>();
  @Output() readonly addAction = new EventEmitter<void>();
  @Output() readonly optionsAction = new EventEmitter<void>();

  protected readonly isImporting = toSignal(this.contactsFacade.contactsImporting$);

  constructor() {
    this.resumeSavingAfterImports();
  }

  goBack(): void {
    if (this.goBackAction.observed) {
      this.goBackAction.emit();
    } else {
      this.location.back();
    }
  }

  /** An import of the phone book pauses saving, and its screen is gone by the time it ends. */
  private resumeSavingAfterImports(): void {
    const { contactsImporting$, contactsImportComplete$ } = this.contactsFacade;
    const failed$ = contactsImporting$.pipe(
      pairwise(),
      withLatestFrom(contactsImportComplete$),
      filter(([[wasImporting], isComplete]) => wasImporting && !isComplete),
    );
    merge(contactsImportComplete$.pipe(filter(Boolean)), failed$)
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        console.log('RESUME SAVE');
        this.storageSyncFacade.resumeSave();
      });
  }
}
