import { MarloBaseClass } from '../marlo-base-class';
import { Values } from '../record';

/** The current weather of a city. */
export class Weather extends MarloBaseClass {
  /** The condition, then its group and its description. */
  id?: number;
  main?: string;
  description?: string;
  temp?: number;
  temp_min?: number;
  temp_max?: number;
  pressure?: number;
  humidity?: number;
  wind_speed?: number;
  wind_degree?: number;
  clouds?: number;
  sunrise?: number;
  sunset?: number;

  constructor(values?: Values<Weather>) {
    super(values);
  }
}
