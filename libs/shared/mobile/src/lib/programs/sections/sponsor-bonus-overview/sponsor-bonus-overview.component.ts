import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Report } from '@marlo/core/classes/reports/report';
import { SponsorBonusOverviewBaseComponent } from '@marlo/core/components/programs/sections/sponsor-bonus-overview.base';
import { CoreModule } from '@marlo/core/modules/core.module';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';
import { openReport } from '../../../reporting/open-report';
import { MarloModalService } from '../../../services/marlo-modal.service';

/** A sponsor's bonus, in place of a progress of their own. */
@Component({
  selector: 'sponsor-bonus-overview',
  imports: [CoreModule, UiKitMobileModule],
  template: `
    <div class="bonus">
      <div class="ring">
        <p class="figure">{{ bonus() | currency: currencyCode() }}</p>
        <p class="ring__text" [innerHTML]="bonusDescriptionInner() | translocoHtml"></p>
      </div>
      <div class="about">
        <h2 class="heading">{{ currentMonthDisplay() }}</h2>
        <p class="quiet" [innerHTML]="bonusDescriptionOuter() | translocoHtml"></p>
      </div>
    </div>
    @if (programEntry().config?.report; as report) {
      <marlo-button
        type="STANDARD"
        [text]="'programs.message.view_program_report' | transloco"
        (onClick)="openReport(report)"
      />
    }
    <p class="quiet disclaimer" [innerHTML]="bonusDisclaimer() | translocoHtml"></p>
  `,
  styleUrl: './sponsor-bonus-overview.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SponsorBonusOverviewComponent extends SponsorBonusOverviewBaseComponent {
  private readonly modalService = inject(MarloModalService);

  openReport(report: Report): void {
    void openReport(this.modalService, report);
  }
}
