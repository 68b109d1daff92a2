import { MarloBaseClass } from '../marlo-base-class';

/** A record whose id follows from its fields. An id among the given values is not kept, so none is sent or stored. */
export abstract class DerivedIdRecord extends MarloBaseClass {
  abstract get id(): string;

  constructor({ id: _given, ...values }: { id?: unknown } = {}) {
    super(values);
  }
}
