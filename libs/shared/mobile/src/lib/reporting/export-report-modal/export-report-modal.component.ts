import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReportExporterBaseComponent } from '@marlo/core/components/reporting/export/report-exporter.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ActionSheetModule } from '../../common/action-sheet/action-sheet.module';
import { ProgressBarComponent } from '../../common/progress-bar/progress-bar.component';
import { ToastService } from '../../common/toast/toast.service';
import { OwnModal } from '../../services/own-modal';

/** The sheet from which a report is exported. Closing it ends the export. */
@Component({
  selector: 'export-report-modal',
  imports: [ActionSheetModule, ProgressBarComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="close()">
      <action-sheet-block custom [text]="'report.export.title' | transloco">
        <action-sheet-button
          icon="icon-import_file"
          [text]="'report.export.button_text' | transloco"
          [subtext]="report().name | transloco"
          [disabled]="isLoading()"
          (click)="$event.stopPropagation(); startExport()"
        />
        @if (isLoading() && !isFinished()) {
          @let label = 'report.export.progress' | transloco: { percent: percentLoaded() };
          <p>{{ label }}</p>
          <progress-bar [progress]="percentLoaded()" [label]="label" />
        }
      </action-sheet-block>
    </action-sheet>
  `,
  styles: `
    @use 'mixins';

    p {
      @include mixins.sub-line;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ExportReportModalComponent extends ReportExporterBaseComponent {
  private readonly ownModal = inject(OwnModal);
  private readonly toastService = inject(ToastService);

  close(): void {
    this.clearExporter();
    this.ownModal.dismiss();
  }

  protected override fail(errorMessage: string): void {
    super.fail(errorMessage);
    this.toastService.show(this.transloco.translate(errorMessage));
  }
}
