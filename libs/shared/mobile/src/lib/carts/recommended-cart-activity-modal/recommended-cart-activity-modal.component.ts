/*
 * Gives the shared-cart activity logic its mobile modal. State and behaviour come from the
 * inherited base class and the markup from a separate HTML template, so this class adds nothing
 * but a colour theme. A change to the base class therefore shows up here without any edit to this
 * code.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RecommendedCartActivityBaseComponent } from '@marlo/core/components/carts/recommended-cart-activity.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { ProgressBarComponent } from '../../common/progress-bar/progress-bar.component';
import { UntilLoadedComponent } from '../../common/until-loaded/until-loaded.component';
import { RecommendedCartActivityItemComponent } from '../recommended-cart-activity-item/recommended-cart-activity-item.component';

/** How far one person has come with a shared cart, step by step. */
@Component({
  selector: 'recommended-cart-activity-modal',
  imports: [
    EmptyStateComponent,
    ModalLayoutComponent,
    ProgressBarComponent,
    RecommendedCartActivityItemComponent,
    TranslationRootModule,
    UntilLoadedComponent,
  ],
  templateUrl: './recommended-cart-activity-modal.component.html',
  styles: `
    @use 'card';
    @use 'screen';

    progress-bar {
      margin-block: var(--space-1);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecommendedCartActivityModalComponent extends RecommendedCartActivityBaseComponent {
  /**
   * Kept as a field because the template cannot see the imported ModalColourTheme itself;
   * protected is enough for template access.
   */
  protected readonly theme = ModalColourTheme.RecommendedCartsActivity;
}
