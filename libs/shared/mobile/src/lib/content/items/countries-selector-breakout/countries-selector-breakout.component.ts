import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { NgbTypeahead } from '@ng-bootstrap/ng-bootstrap/typeahead';
import { MakeProvider } from '@marlo/core/abstracts/control-value-accessor';
import { CountriesSelectorBreakoutBaseComponent } from '@marlo/core/components/content/items/countries-selector-breakout.base';
import { CoreModule } from '@marlo/core/modules/core.module';
import { CountryNamePipe } from '@marlo/core/pipes/country-name.pipe';
import { localCountryName } from '@marlo/core/services/locale/country-translation';
import { uniqueId } from '@marlo/ui-kit/abstracts/unique-id';

@Component({
  selector: 'countries-selector-breakout',
  imports: [CountryNamePipe, CoreModule, FormsModule, NgbTypeahead],
  providers: [MakeProvider(CountriesSelectorBreakoutComponent)],
  templateUrl: './countries-selector-breakout.component.html',
  styleUrl: './countries-selector-breakout.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CountriesSelectorBreakoutComponent extends CountriesSelectorBreakoutBaseComponent {
  protected readonly id = uniqueId('country');
  protected readonly localCountryName = localCountryName;
}
