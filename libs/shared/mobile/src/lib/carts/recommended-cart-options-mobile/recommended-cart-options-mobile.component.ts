import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import {
  RecommendedCartOptionsBaseComponent,
  Sponsor,
} from '@marlo/core/components/carts/recommended-cart-options.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloToggleComponent } from '@marlo/ui-kit/marlo-toggle/marlo-toggle.component';
import { MarloModalService } from '../../services/marlo-modal.service';

@Component({
  selector: 'recommended-cart-options-mobile',
  imports: [MarloToggleComponent, ReactiveFormsModule, TranslationRootModule],
  templateUrl: './recommended-cart-options-mobile.component.html',
  styleUrl: './recommended-cart-options-mobile.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecommendedCartOptionsMobileComponent extends RecommendedCartOptionsBaseComponent {
  private readonly modalService = inject(MarloModalService);

  presentEnrollingSponsorModal(): Promise<void> {
    return this.searchSponsor({ enrolling: true }, sponsor => this.chooseEnrollingSponsor(sponsor));
  }

  presentPlacementSponsorModal(): Promise<void> {
    return this.searchSponsor({ placement: true }, sponsor => this.choosePlacementSponsor(sponsor));
  }

  /** Leaving the search is a choice too; a tap that opened none is not. */
  private async searchSponsor(
    kind: { enrolling?: boolean; placement?: boolean },
    choose: (sponsor?: Sponsor) => void,
  ): Promise<void> {
    const marloUser = this.marloUser();
    if (!marloUser) {
      return;
    }
    let wasShown = false;
    const sponsor = await this.modalService.open(
      () =>
        import('../recommended-cart-sponsor-modal/recommended-cart-sponsor-modal.component').then(
          m => m.RecommendedCartSponsorModalComponent,
        ),
      { marloUser, ...kind },
      { cssClass: 'mini-pad-modal', answersEarly: true, onShown: () => (wasShown = true) },
    );
    if (wasShown) {
      choose(sponsor);
    }
  }
}
