import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  effect,
  inject,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { RecommendedCartActivityBaseComponent } from '@marlo/core/components/carts/recommended-cart-activity.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { SharedCartFilterPipe } from '@marlo/core/pipes/shared-cart-filter.pipe';
import { drawnCount } from '@marlo/core/utils/drawn-count';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { LoaderComponent } from '../../common/loader/loader.component';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { NoFilterResultsComponent } from '../../common/no-filter-results/no-filter-results.component';
import { MarloModalService } from '../../services/marlo-modal.service';

const ROWS_AT_ONCE = 20;

/** Everybody who began to sign up through one of the user's carts. */
@Component({
  selector: 'recommended-cart-signups-modal',
  imports: [
    EmptyStateComponent,
    LoaderComponent,
    ModalLayoutComponent,
    NoFilterResultsComponent,
    SharedCartFilterPipe,
    TranslationRootModule,
  ],
  templateUrl: './recommended-cart-signups-modal.component.html',
  styles: `
    @use 'field';
    @use 'list-row';
    @use 'mixins';
    @use 'screen';

    @include mixins.wrapping-rows;

    .screen {
      gap: var(--space-4);
      padding-top: var(--space-5);
    }

    loader {
      margin-block: auto;
    }

    .list-row__trailing {
      overflow-wrap: anywhere;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecommendedCartSignupsModalComponent extends RecommendedCartActivityBaseComponent {
  private readonly modalService = inject(MarloModalService);

  private readonly end = viewChild<ElementRef<HTMLElement>>('end');
  protected readonly drawn = drawnCount(this.end, ROWS_AT_ONCE);
  protected readonly cartSearchTerm = signal('');
  protected readonly theme = ModalColourTheme.RecommendedCartsActivity;

  /** From when the list has moved in, until one activity has been opened. */
  private readonly awaitsTarget = signal(false);

  constructor() {
    super();
    effect(() => {
      const target = this.awaitsTarget() && this.targetSignup();
      if (target) {
        untracked(() => this.selectSignup(target.id));
      }
    });
  }

  ionViewDidEnter(): void {
    this.awaitsTarget.set(true);
  }

  ionViewWillLeave(): void {
    this.awaitsTarget.set(false);
  }

  selectSignup(signupId: string): void {
    this.awaitsTarget.set(false);
    this.presentSignupActivityModal(signupId);
  }

  private presentSignupActivityModal(signupId: string): void {
    void this.modalService.open(
      () =>
        import('../recommended-cart-activity-modal/recommended-cart-activity-modal.component').then(
          m => m.RecommendedCartActivityModalComponent,
        ),
      { signupId },
      { backdropDismiss: false },
    );
  }
}
