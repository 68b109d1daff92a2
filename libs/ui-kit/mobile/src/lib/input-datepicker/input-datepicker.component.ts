import { CdkConnectedOverlay, CdkOverlayOrigin } from '@angular/cdk/overlay';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { DateNativeAdapter, DatePickerI18n } from '@marlo/core/services/locale/date-picker';
import { CalendarLabelsDirective } from '@marlo/core/directives/calendar-labels.directive';
import { DatepickerBase } from '@marlo/ui-kit/input-datepicker/input-datepicker.base';
import { MarloIconComponent } from '@marlo/ui-kit/marlo-icon/marlo-icon.component';
import { NgbDateAdapter, NgbDatepicker, NgbDatepickerI18n } from '@ng-bootstrap/ng-bootstrap/datepicker';

/** A date, picked from a calendar that opens at a tap. */
@Component({
  selector: 'input-datepicker',
  imports: [
    CalendarLabelsDirective,
    CdkConnectedOverlay,
    CdkOverlayOrigin,
    FormsModule,
    MarloIconComponent,
    NgbDatepicker,
  ],
  providers: [
    { provide: NgbDateAdapter, useExisting: DateNativeAdapter },
    { provide: NgbDatepickerI18n, useExisting: DatePickerI18n },
  ],
  templateUrl: './input-datepicker.component.html',
  styleUrl: '../../../../common/src/lib/input-datepicker/input-datepicker.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class InputDatepickerComponent extends DatepickerBase {}
