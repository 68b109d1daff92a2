import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ErrorHandler,
  computed,
  inject,
  input,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { Subject, takeUntil } from 'rxjs';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { Sponsor } from '@marlo/core/components/carts/recommended-cart-options.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { RecommendedCartsService } from '@marlo/core/services/carts/recommended-carts.service';
import { ActionSheetModule } from '../../common/action-sheet/action-sheet.module';
import { PrimaryButtonComponent } from '../../common/primary-button/primary-button.component';
import { ToastService } from '../../common/toast/toast.service';
import { OwnModal } from '../../services/own-modal';

const SHORTEST_ID = 5;

/** Finds a member of the user's team by the number in the back office. */
@Component({
  selector: 'recommended-cart-sponsor-modal',
  imports: [ActionSheetModule, PrimaryButtonComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="close()">
      <action-sheet-block custom [text]="title()">
        <form (submit)="$event.preventDefault(); getSponsor()">
          <input
            #field
            class="field__control"
            autocomplete="off"
            autocorrect="off"
            enterkeyhint="search"
            [placeholder]="placeholder"
            [attr.aria-label]="title() || placeholder"
            (input)="searchTerm.set(field.value.trim())"
          />
          <primary-button [text]="'Get' | transloco" [disabled]="isTooShort()" />
        </form>
        @if (invalidID()) {
          <p class="field__error" role="alert">{{ 'recommended_carts.message.no_sponsor_match' | transloco }}</p>
        }
      </action-sheet-block>
    </action-sheet>
  `,
  styleUrl: './recommended-cart-sponsor-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecommendedCartSponsorModalComponent {
  readonly ownModal = inject<OwnModal<Sponsor>>(OwnModal);
  private readonly cartsService = inject(RecommendedCartsService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly toastService = inject(ToastService);
  private readonly transloco = inject(TranslocoService);

  readonly marloUser = input.required<MarloUser>();
  readonly enrolling = input(false);
  readonly placement = input(false);

  /** The same in every language. */
  protected readonly placeholder = 'Enter sponsor ID...';
  protected readonly searchTerm = signal('');
  protected readonly isTooShort = computed(() => this.searchTerm().length < SHORTEST_ID);
  protected readonly invalidID = signal(false);
  protected readonly title = computed(() => {
    if (this.placement()) {
      return this.transloco.translate('recommended_carts.message.who_is_placement');
    }
    return this.enrolling() ? this.transloco.translate('recommended_carts.message.who_is_enrolling') : '';
  });

  private readonly closed$ = new Subject<void>();

  getSponsor(): void {
    this.cartsService
      .searchSponsor(this.marloUser(), this.searchTerm())
      .pipe(takeUntil(this.closed$), takeUntilDestroyed(this.destroyRef))
      .subscribe({
        next: ({ success, memberId, displayName }) => {
          if (success && memberId) {
            this.close({ sponsorID: memberId, sponsorName: displayName || memberId });
          } else {
            this.invalidID.set(true);
          }
        },
        error: error => {
          this.toastService.show(this.transloco.translate('global.error.generic'));
          this.errorHandler.handleError(error);
        },
      });
  }

  close(sponsor?: Sponsor): void {
    this.closed$.next();
    this.ownModal.dismiss(sponsor);
  }
}
