import { ChangeDetectionStrategy, Component, ErrorHandler, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TimezonePipe } from '@marlo/core/pipes/timezone.pipe';
import { UtilsService } from '@marlo/core/services/common/utils.service';
import { WeatherService } from '@marlo/core/services/common/weather.service';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { withCapitals } from '@marlo/core/utils/capitalize';
import { follow } from '@marlo/core/utils/follow';
import { formatDay } from '@marlo/core/utils/dates';
import { EMPTY, catchError } from 'rxjs';

/** The weather service numbers its conditions in groups; each icon holds from its number on. */
const ICONS: [number, string][] = [
  [200, 'icon-weather-storm'],
  [300, 'icon-weather-rain'],
  [600, 'icon-weather-snow'],
  [700, 'icon-weather-fog'],
  [771, 'icon-weather-wind'],
  [800, 'icon-sun'],
  [801, 'icon-weather-fair'],
  [803, 'icon-weather-clouds'],
];

/** The time and the weather where a contact lives, on one line. */
@Component({
  selector: 'timezone-weather',
  template: `
    @if (time()) {
      <span>{{ time() }}</span>
    }
    @if (conditions(); as conditions) {
      @if (time()) {
        <span aria-hidden="true">&nbsp;· </span>
      }
      <i aria-hidden="true" [class]="conditions.icon"></i>
      <span>{{ conditions.text }}</span>
    }
  `,
  styles: `
    span:first-child {
      white-space: nowrap;
    }

    i {
      margin-inline-end: var(--space-1);
      font-size: 1.15em;
      vertical-align: -0.15em;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TimezoneWeatherComponent {
  private readonly errorHandler = inject(ErrorHandler);
  private readonly timezonePipe = inject(TimezonePipe);
  private readonly utilsService = inject(UtilsService);
  private readonly weatherService = inject(WeatherService);

  readonly city = input<string>();
  readonly timezone = input<string>();
  readonly name = input<string>();

  /** No clock runs here: each new record of the user renews the time and the weather. */
  private readonly marloUser = toSignal(inject(UserFacade).marloUser$);
  private readonly metric = computed(() => {
    const country = this.marloUser()?.country;
    return !!country && this.utilsService.isCountryMetric(country);
  });

  protected readonly time = computed(() => {
    this.marloUser();
    return this.timezone() && formatDay(this.timezonePipe.transform(new Date(), this.timezone()), 'h:mm a');
  });

  private readonly weather = follow(
    () => ({ city: this.city(), user: this.marloUser() }),
    ({ city }) => (city ? this.getWeather(city) : EMPTY),
  );
  protected readonly conditions = computed(() => {
    const weather = this.weather();
    if (!weather) {
      return undefined;
    }
    const { id = 0, description = '', temp = 0 } = weather;
    const degrees = `${Math.round(temp)}${this.metric() ? '℃' : '℉'}`;
    return {
      icon: ICONS.findLast(([first]) => first <= id)?.[1],
      text: description ? `${withCapitals(description)} (${degrees})` : degrees,
    };
  });

  /** The user is told nothing of a failure: the time stands alone then. */
  private getWeather(city: string) {
    return this.weatherService.getWeatherByCity(city, this.metric()).pipe(
      catchError(({ status }: { status?: number }) => {
        // the error itself names the address, and with it the service's key
        this.errorHandler.handleError(new Error(`The weather lookup failed with status ${status}`));
        return EMPTY;
      }),
    );
  }
}
