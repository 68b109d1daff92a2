import { MarloBaseClass } from '../marlo-base-class';
import { Values } from '../record';

/** A short notice inside the app; its text is already translated. */
export class MarloNotification extends MarloBaseClass {
  message!: string;
  error?: boolean;

  constructor(values?: Values<MarloNotification>) {
    super(values);
  }
}
