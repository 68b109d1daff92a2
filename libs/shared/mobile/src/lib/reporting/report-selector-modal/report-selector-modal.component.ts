import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { IonSpinner } from '@ionic/angular/standalone';
import { translate } from '@jsverse/transloco';
import { Report } from '@marlo/core/classes/reports/report';
import { StatementOpener } from '@marlo/core/components/reporting/earnings/statement-opener';
import { OfferedReportsBase, reportsOfGroup } from '@marlo/core/components/reporting/offered-reports.base';
import { FeatureFlagType } from '@marlo/core/constants/feature-flag-types';
import { ProgramVQReports } from '@marlo/core/constants/reports/program-reports';
import { FeatureFlagDirective } from '@marlo/core/directives/feature-flag.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { PlatformService } from '@marlo/core/services/platform/platform.service';
import { firstValueFrom } from 'rxjs';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { ToastService } from '../../common/toast/toast.service';
import { MarloModalService } from '../../services/marlo-modal.service';
import { openReport } from '../open-report';

/** The firm's reports by subject, and the way to the earnings statement. */
@Component({
  selector: 'report-selector-modal',
  imports: [FeatureFlagDirective, IonSpinner, ModalLayoutComponent, NgTemplateOutlet, TranslationRootModule],
  templateUrl: './report-selector-modal.component.html',
  styles: `
    @use 'list-row';
    @use 'screen';

    .list-row__title {
      white-space: normal;
    }

    ion-spinner {
      width: 1em;
      height: 1em;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ReportSelectorModalComponent extends OfferedReportsBase {
  private readonly modalService = inject(MarloModalService);
  private readonly platform = inject(PlatformService);
  private readonly toastService = inject(ToastService);
  protected readonly statement = new StatementOpener();

  protected readonly featureFlagType = FeatureFlagType;
  protected readonly earnings = {
    name: 'report.name.earnings_statement',
    description: 'report.description.earning_statement',
  };
  readonly programReports = computed(() => this.filterAvailableProgramReports(ProgramVQReports));

  filterAvailableProgramReports(group: readonly Report[]): Report[] {
    return reportsOfGroup(group, this.availableProgramReports());
  }

  selectReport(report: Report): void {
    void openReport(this.modalService, report);
  }

  async selectEarningsReport(): Promise<void> {
    const isEmbedded$ = this.featureFlagsFacade.getFeatureFlag$(FeatureFlagType.isEmbedEarningsStatement_mobile);
    // an iPhone's plugins also serve the pages that the app embeds, with files and address book
    if (!(this.platform.isNative && this.platform.isIOS) && (await firstValueFrom(isEmbedded$))) {
      this.openEmbedEarningsReportModal();
    } else {
      this.openEarningsReportURL();
    }
  }

  openEmbedEarningsReportModal(): void {
    void this.modalService.open(() =>
      import('../earnings-statement-modal/earnings-statement-modal.component').then(
        m => m.EarningsStatementModalComponent,
      ),
    );
  }

  openEarningsReportURL(): void {
    const user = this.marloUser();
    if (user) {
      this.statement.open(user, () => this.toastService.show(translate('report.earnings.failed')));
    }
  }
}
