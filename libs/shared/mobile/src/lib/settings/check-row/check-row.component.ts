import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { MakeProvider } from '@marlo/core/abstracts/control-value-accessor';
import { LabelledControl } from '@marlo/ui-kit/abstracts/labelled-control';
import { MarloCheckboxComponent } from '@marlo/ui-kit/marlo-checkbox/marlo-checkbox.component';

/** A row of a list with a check box. A tap anywhere on it counts. */
@Component({
  selector: 'check-row',
  imports: [MarloCheckboxComponent, FormsModule],
  template: `
    <!-- eslint-disable-next-line @angular-eslint/template/label-has-associated-control -- the kit's box holds it -->
    <label class="list-row">
      <span class="option list-row__text">
        <span>{{ label() }}</span>
        @if (hint()) {
          <span class="list-row__sub">{{ hint() }}</span>
        }
      </span>
      <marlo-checkbox [ariaLabel]="label()" [(ngModel)]="value" />
    </label>
  `,
  styles: `
    @use '../options';

    :host {
      display: block;
    }
  `,
  providers: [MakeProvider(CheckRowComponent)],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CheckRowComponent extends LabelledControl<boolean> {
  /** What the choice means, where its name doesn't tell. */
  readonly hint = input<string>();
}
