import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ProgramEntry } from '@marlo/core/classes/programs/program-entry';
import { Report } from '@marlo/core/classes/reports/report';
import { ProgramItemBaseComponent } from '@marlo/core/components/programs/program-item.base';
import { FeatureFlagType } from '@marlo/core/constants/feature-flag-types';
import { CoreModule } from '@marlo/core/modules/core.module';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { SpinnerSize, SpinnerType } from '@marlo/ui-kit/marlo-loader-spinner/marlo-loader-spinner.enums';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';
import { openReport } from '../../reporting/open-report';
import { MarloModalService } from '../../services/marlo-modal.service';

/** A programme's card in the list. */
@Component({
  selector: 'program-item',
  imports: [CoreModule, UiKitMobileModule],
  templateUrl: './program-item.component.html',
  styleUrl: './program-item.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramItemComponent extends ProgramItemBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly openLinksService = inject(OpenLinksService);

  protected readonly partnerLinkFlag = FeatureFlagType.isProgramAchieversButton;
  protected readonly spinnerType = SpinnerType.Blank;
  protected readonly spinnerSize = SpinnerSize.Medium;

  openProgramDetails(): void {
    void this.modalService.open(
      () =>
        import('../program-details-modal/program-details-modal.component').then(m => m.ProgramDetailsModalComponent),
      { program: this.program(), programEntry: this.entry() },
    );
  }

  openReport(report: Report): void {
    void openReport(this.modalService, report);
  }

  openProgramPartnerUrl(url: string): void {
    void this.openLinksService.openLink(url);
  }

  protected showOverview(programEntry: ProgramEntry): void {
    void this.modalService.open(
      () => import('../program-overview/program-overview.component').then(m => m.ProgramOverviewComponent),
      { programEntry, programConfig: this.programConfig() },
    );
  }
}
