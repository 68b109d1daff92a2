import { MarloBaseClass } from '../marlo-base-class';
import { Values } from '../record';

/** The user's key figures in the firm's back office at one time. */
export class KPISnapshot extends MarloBaseClass {
  snapshot_date!: string;
  kpi?: {
    salesVolume?: number;
    pSQV?: number;
    estimatedSV?: number;
    estimatedPSQV?: number;
    vQxL1L2Volume?: number;
    vQxL1L6Volume?: number;
  };

  constructor(values?: Values<KPISnapshot>) {
    super(values);
  }
}
