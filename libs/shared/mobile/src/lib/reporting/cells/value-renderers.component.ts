import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormatNumberNational } from '@marlo/core/components/common/format-number-national.component';
import {
  DataGridBooleanRendererBaseComponent,
  DataGridCountryRendererBaseComponent,
  DataGridEmailRendererBaseComponent,
  DataGridPeriodRendererBaseComponent,
  DataGridPhoneRendererBaseComponent,
  DataGridProductsRendererBaseComponent,
} from '@marlo/core/components/reporting/cells/value-renderers.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

// The cells that show one value in a form of its own.

@Component({
  selector: 'marlo-data-grid-boolean-renderer',
  imports: [TranslationRootModule],
  template: `
    <i
      role="img"
      [class]="value ? 'icon-tick' : 'icon-remove'"
      [attr.aria-label]="(value ? 'yes' : 'no') | transloco"
    ></i>
  `,
  styles: `
    i {
      padding: var(--space-1);
      border-radius: 50%;
      background: color-mix(in srgb, currentcolor 11%, transparent);
      color: var(--error);
    }

    .icon-tick {
      color: var(--success);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataGridBooleanRendererComponent extends DataGridBooleanRendererBaseComponent {}

@Component({
  selector: 'marlo-data-grid-country-renderer',
  template: '{{ localizedCountry() }}',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataGridCountryRendererComponent extends DataGridCountryRendererBaseComponent {}

@Component({
  selector: 'data-grid-email-renderer',
  template: `
    @if (email) {
      <a [href]="link">{{ email }}</a>
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataGridEmailRendererComponent extends DataGridEmailRendererBaseComponent {}

@Component({
  selector: 'data-grid-period-renderer',
  template: '{{ period }}',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataGridPeriodRendererComponent extends DataGridPeriodRendererBaseComponent {}

@Component({
  selector: 'data-grid-phone-renderer',
  imports: [FormatNumberNational],
  template: `
    @if (phone) {
      <format-number-national [contact]="contact()" [showLink]="showLink" />
    }
  `,
  styles: `
    // the number is written after the grid has measured its columns
    :host {
      display: block;
      min-width: 14ch;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataGridPhoneRendererComponent extends DataGridPhoneRendererBaseComponent {}

@Component({
  selector: 'marlo-data-grid-products-renderer',
  template: `
    @if (products.length) {
      <ul tabindex="0">
        @for (product of products; track $index) {
          <li>{{ product }}</li>
        }
      </ul>
    }
  `,
  styles: `
    :host {
      display: grid;
      height: 100%;
      align-items: center;
    }

    ul {
      max-height: 118px;
      margin: 0;
      padding-inline-start: var(--space-4);
      line-height: var(--line-height);
      overflow-y: auto;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataGridProductsRendererComponent extends DataGridProductsRendererBaseComponent {}
