/*
 * Answers a query for a city with weather that depends only on the city's place in the list, so
 * the same city has the same conditions each time. Only the times of sunrise and sunset follow the
 * clock.
 */
import type { BackEnd } from '../app.ts';
import { CITIES } from '../data/people.ts';

const CONDITIONS = [
  { id: 800, main: 'Clear', description: 'clear sky', de: 'Klarer Himmel', celsius: 24.4 },
  { id: 600, main: 'Snow', description: 'light snow', de: 'Leichter Schneefall', celsius: -2.3 },
  { id: 500, main: 'Rain', description: 'light rain', de: 'Leichter Regen', celsius: 11.6 },
  { id: 801, main: 'Clouds', description: 'few clouds', de: 'Ein paar Wolken', celsius: 8.1 },
  { id: 804, main: 'Clouds', description: 'overcast clouds', de: 'Bedeckt', celsius: 3.7 },
];

/** Stands in for the weather service. It knows the cities in which the made-up people live, and some German. */
export function addRoutes({ app }: BackEnd): void {
  app.get<{ Querystring: { q?: string; units?: string; lang?: string } }>('/data/2.5/weather', ({ query }, reply) => {
    // Case and outer spaces don't matter. A missing q matches no city and ends in the 404.
    const index = CITIES.findIndex(({ city }) => city.toLowerCase() === query.q?.trim().toLowerCase());
    if (index < 0) {
      return reply.code(404).send({ cod: '404', message: 'city not found' });
    }
    // The conditions repeat along the cities: index 6 gives 6 % 5 = 1, the light snow. The German
    // text and the Celsius value are split off, so they don't appear in the answer.
    const { celsius, de, ...condition } = CONDITIONS[index % CONDITIONS.length];
    // Anything but metric gets Fahrenheit: 24.4 becomes 75.92.
    const temp = query.units === 'metric' ? celsius : celsius * 1.8 + 32;
    const now = Math.floor(Date.now() / 1000);
    return {
      weather: [query.lang === 'de' ? { ...condition, description: de } : condition],
      main: { temp, temp_min: temp - 2, temp_max: temp + 2, pressure: 1014, humidity: 62 },
      wind: { speed: 3.1, deg: 220 },
      clouds: { all: 20 },
      sys: { sunrise: now - 6 * 3600, sunset: now + 6 * 3600 },
    };
  });
}
