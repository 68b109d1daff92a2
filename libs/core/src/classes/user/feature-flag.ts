import { FeatureFlagType } from '../../constants/feature-flag-types';
import { Values, assignValues } from '../record';

/** One of the server's switches, as it stands for the user. */
export class FeatureFlag {
  id!: number;
  /** The server's key, also when the app does not know it. */
  name!: string;
  isEnabled!: boolean;
  turnedOnDate?: string | null;
  featureFlagType!: FeatureFlagType;

  constructor(values: Values<FeatureFlag> = {}) {
    assignValues(this, values);
  }
}
