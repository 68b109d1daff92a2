import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Task } from '@marlo/core/classes/tasks/task';
import { BulkModalBase } from '@marlo/core/components/common/bulk-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloAvatarStackerComponent } from '@marlo/ui-kit/marlo-avatar-stacker/marlo-avatar-stacker.component';
import { ButtonType } from '@marlo/ui-kit/marlo-button-new/marlo-button-new.enums';
import { map, of, switchMap, timer } from 'rxjs';
import { LoaderSpinnerComponent } from '../../../common/loader-spinner/loader-spinner.component';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { BulkNamesComponent } from '../bulk-names/bulk-names.component';

/** Hundreds of writes on a poor network take minutes; nobody is held longer than this. */
const PATIENCE_MS = 8000;

/**
 * The frame of the modals that change many records at once. It names whom that concerns, and while they save, a spinner
 * takes the content's place.
 */
@Component({
  selector: 'bulk-modal-layout',
  imports: [
    BulkNamesComponent,
    LoaderSpinnerComponent,
    MarloAvatarStackerComponent,
    ModalLayoutComponent,
    TranslationRootModule,
  ],
  templateUrl: './bulk-modal-layout.component.html',
  styleUrl: './bulk-modal-layout.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BulkModalLayoutComponent {
  /** Markup. */
  readonly heading = input.required<string>();
  /** The action button's text. */
  readonly text = input.required<string>();
  readonly actionButtonType = input<`${ButtonType}`>(ButtonType.Brand);
  /** Absent once all is done. */
  readonly modal = input<BulkModalBase<Contact> | BulkModalBase<Task>>();
  /** Whose faces and names it shows; a modal without them lists its records itself. */
  readonly contacts = input<readonly Contact[]>();
  /** The spinner's text, in place of the usual one. */
  readonly savingText = input<string>();
  /** What has gone wrong at the last try. */
  readonly failure = input<string | null>();
  readonly callback = output<void>();

  protected readonly isSaving = computed(() => !!this.modal()?.isSaving());
  protected readonly items = computed((): readonly (Contact | Task)[] | undefined => this.modal()?.remaining());
  protected readonly isSlow = toSignal(
    toObservable(this.isSaving).pipe(
      switchMap(isSaving => (isSaving ? timer(PATIENCE_MS).pipe(map(() => true)) : of(false))),
    ),
    { initialValue: false },
  );
}
