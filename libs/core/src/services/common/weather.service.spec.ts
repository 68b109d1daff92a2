import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { TranslocoService } from '@jsverse/transloco';
import { WeatherService } from './weather.service';

describe('WeatherService', () => {
  const answer = {
    weather: [{ id: 801, main: 'Clouds', description: 'few clouds' }],
    main: { temp: 11.4, temp_min: 9, temp_max: 13, pressure: 1012, humidity: 70 },
    wind: { speed: 3, deg: 220 },
    clouds: { all: 20 },
    sys: { sunrise: 1, sunset: 2 },
  };

  beforeEach(() => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
  });

  function ask(city: string, metric?: boolean) {
    const outcome = { next: vi.fn(), error: vi.fn() };
    TestBed.inject(WeatherService).getWeatherByCity(city, metric).subscribe(outcome);
    const request = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith('/data/2.5/weather'));
    return { outcome, request };
  }

  it('asks for a city as one value, and reads the answer', () => {
    const { outcome, request } = ask('Brighton & Hove', true);
    expect(request.request.urlWithParams).toContain('?q=Brighton%20%26%20Hove&APPID=weather-key&lang=en&units=metric');
    request.flush({ ...answer, weather: [] });
    expect(outcome.next.mock.calls[0][0]).toMatchObject({ temp: 11.4, wind_degree: 220, clouds: 20, sunset: 2 });
  });

  it.each([
    ['cs', 'cz'],
    ['ko', 'kr'],
    ['in', 'id'],
    ['zh', 'zh_tw'],
    ['de', 'de'],
  ])('asks for the app’s language "%s" as "%s"', (language, code) => {
    vi.spyOn(TestBed.inject(TranslocoService), 'getActiveLang').mockReturnValue(language);
    expect(ask('Oslo').request.request.params.get('lang')).toBe(code);
  });

  it('signs nobody out when the weather service refuses the key', () => {
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigate');
    const { outcome, request } = ask('Oslo');
    request.flush({}, { status: 401, statusText: 'Unauthorized' });
    expect(outcome.error).toHaveBeenCalledTimes(1);
    expect(navigate).not.toHaveBeenCalled();
  });

  it('keeps its key out of the log', () => {
    ask('Oslo').request.flush({}, { status: 404, statusText: 'Not Found' });
    const logged = JSON.stringify(vi.mocked(console.error).mock.calls);
    expect(logged).toContain('/data/2.5/weather');
    expect(logged).not.toContain('weather-key');
  });

  it('fails on an answer without weather in it', () => {
    const { outcome, request } = ask('Oslo');
    request.flush({ cod: 200 });
    expect(outcome.error).toHaveBeenCalledTimes(1);
  });
});
