import { Values, assignValues } from '../record';

/** How the firm may name the user in public, and what rewards the user prefers. */
export class RecognitionProfile {
  /** Empty until the back end holds the profile. */
  id = '';
  recognition_name = '';
  recognition_opt_in = false;
  recognition_share_name = true;
  recognition_share_image = false;
  recognition_share_city = false;
  recognition_share_state = false;
  recognition_share_country = false;
  reward_gender = '';
  reward_language = '';

  constructor(values: Values<RecognitionProfile> = {}) {
    assignValues(this, values);
  }
}

/** What opting out leaves. */
export const NOTHING_SHARED = {
  recognition_share_name: false,
  recognition_share_city: false,
  recognition_share_country: false,
  recognition_share_image: false,
  recognition_share_state: false,
};
