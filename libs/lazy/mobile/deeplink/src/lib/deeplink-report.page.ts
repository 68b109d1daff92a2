import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { LoaderComponent } from '@marlo/shared/common/loader/loader.component';
import { openReport } from '@marlo/shared/reporting/open-report';
import { DeeplinkBase } from './deeplink.base';

/** A link to a shared view of a report, which the modal reads from the address. */
@Component({
  selector: 'deeplink-report',
  imports: [LoaderComponent, TranslationRootModule],
  templateUrl: './deeplink.page.html',
  styleUrl: './deeplink.page.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DeeplinkReportPage extends DeeplinkBase {
  ionViewWillEnter(): void {
    void this.openOverMoreTab(options => openReport(this.modalService, undefined, options));
  }
}
