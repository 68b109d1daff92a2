import { MarloBaseClass } from '../marlo-base-class';
import { Values } from '../record';

/** One line of what a programme asks for. Built on the phone. */
export class ProgramRequirement extends MarloBaseClass {
  /** A text key. */
  name!: string;
  /** A text key, or empty. */
  description!: string;
  done!: number;
  total!: number;

  constructor(values?: Values<ProgramRequirement>) {
    super(values);
  }
}
