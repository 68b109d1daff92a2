import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { Observable, catchError, map } from 'rxjs';
import { Weather } from '../../classes/contacts/weather';
import { OPENWEATHERKEY } from '../../constants/core.config';
import { WEATHER_HOST_URL } from '../../constants/outside-services';
import { MarloBaseService } from '../rest/marlo-base.service';

const PUBLIC_HOST_URL = 'https://api.openweathermap.org';

/** Languages for which the weather service has a code of its own. */
const WEATHER_LANGUAGES: Partial<Record<string, string>> = { cs: 'cz', in: 'id', ko: 'kr', zh: 'zh_tw' };

/** It would answer in English. */
const UNKNOWN_LANGUAGES = ['ma'];

interface WeatherAnswer {
  weather: { id: number; main: string; description: string }[];
  main: { temp: number; temp_min: number; temp_max: number; pressure: number; humidity: number };
  wind: { speed: number; deg: number };
  clouds: { all: number };
  sys: { sunrise: number; sunset: number };
}

/** The weather where a contact lives. */
@Injectable({ providedIn: 'root' })
export class WeatherService extends MarloBaseService {
  private readonly transloco = inject(TranslocoService);
  private readonly key = inject(OPENWEATHERKEY);
  private readonly weatherURL = `${inject(WEATHER_HOST_URL) ?? PUBLIC_HOST_URL}/data/2.5/weather`;

  getWeatherByCity(city: string, metric = false): Observable<Weather> {
    const appLanguage = this.transloco.getActiveLang();
    const lang = WEATHER_LANGUAGES[appLanguage] ?? appLanguage;
    const params = { q: city, APPID: this.key, lang, units: metric ? 'metric' : 'imperial' };
    return this.http.get<WeatherAnswer>(this.weatherURL, { params }).pipe(
      map(answer => toWeather(answer, !UNKNOWN_LANGUAGES.includes(lang))),
      catchError(this.handleError),
    );
  }
}

function toWeather({ weather: [condition], main, wind, clouds, sys }: WeatherAnswer, isTranslated: boolean): Weather {
  const { temp, temp_min, temp_max, pressure, humidity } = main;
  return new Weather({
    ...(condition && {
      id: condition.id,
      main: condition.main,
      description: isTranslated ? condition.description : '',
    }),
    ...{ temp, temp_min, temp_max, pressure, humidity },
    wind_speed: wind.speed,
    wind_degree: wind.deg,
    clouds: clouds.all,
    sunrise: sys.sunrise,
    sunset: sys.sunset,
  });
}
