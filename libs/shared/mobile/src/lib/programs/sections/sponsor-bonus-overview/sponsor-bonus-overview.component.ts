import { ChangeDetectionStrategy, Component } from '@angular/core';
import { SponsorBonusOverviewBaseComponent } from '@marlo/core/components/programs/sections/sponsor-bonus-overview.base';
import { CoreModule } from '@marlo/core/modules/core.module';

/** A sponsor's bonus, in place of a progress of their own. */
@Component({
  selector: 'sponsor-bonus-overview',
  imports: [CoreModule],
  template: `
    <div class="bonus">
      <div class="ring">
        <p class="figure">{{ bonus() | currency: currencyCode() }}</p>
        <p class="ring__text" [innerHTML]="bonusDescriptionInner() | translocoHtml"></p>
      </div>
      <div class="about">
        <h2 class="heading">{{ currentMonthDisplay }} {{ currentYear }}</h2>
        <p class="quiet" [innerHTML]="bonusDescriptionOuter() | translocoHtml"></p>
      </div>
    </div>
    <!-- TODO(ReportingModalComponent) -->
    <p class="quiet disclaimer" [innerHTML]="bonusDisclaimer() | translocoHtml"></p>
  `,
  styleUrl: './sponsor-bonus-overview.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SponsorBonusOverviewComponent extends SponsorBonusOverviewBaseComponent {}
