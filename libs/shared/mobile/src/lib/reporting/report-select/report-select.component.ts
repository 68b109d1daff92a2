import { CUSTOM_ELEMENTS_SCHEMA, ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import type { SelectCustomEvent } from '@ionic/core/components';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { defineIonSelect } from '../../common/ion-select';

export interface Choice<T> {
  value: T;
  text: string;
  disabled?: boolean;
}

/** A drop-down of a report's settings. Its values may be records. */
@Component({
  selector: 'report-select',
  imports: [TranslationRootModule],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <ion-select
      interface="action-sheet"
      label-placement="stacked"
      [label]="label()"
      [interfaceOptions]="{ header: label() }"
      [cancelText]="'cancel' | transloco"
      [disabled]="disabled()"
      [attr.aria-disabled]="disabled() || null"
      [value]="index()"
      [selectedText]="choices()[index()]?.text ?? ''"
      (ionChange)="pick($any($event))"
    >
      @for (choice of choices(); track $index) {
        <ion-select-option
          [value]="$index"
          [disabled]="!!choice.disabled"
          [class.report-choice--disabled]="choice.disabled"
          >{{ choice.text }}</ion-select-option
        >
      }
    </ion-select>
  `,
  styles: `
    @use 'select';

    // the sheet takes over a choice's classes, but not that it is disabled
    ::ng-deep .report-choice--disabled {
      opacity: 0.4;
      pointer-events: none;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ReportSelectComponent<T> {
  readonly label = input.required<string>();
  readonly choices = input.required<readonly Choice<T>[]>();
  readonly value = input<unknown>();
  readonly disabled = input(false);

  readonly picked = output<T>();

  protected readonly index = computed(() => this.choices().findIndex(({ value }) => value === this.value()));

  constructor() {
    defineIonSelect();
  }

  protected pick({ detail, target }: SelectCustomEvent<number>): void {
    // the listener decides what shows
    target.value = this.index();
    this.picked.emit(this.choices()[detail.value].value);
  }
}
