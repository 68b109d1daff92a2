import { Values, assignValues } from '../record';

/** What a firm asks its users to accept. */
export class PartnerAgreement {
  id!: number;
  /** A translation key; most firms use one of `AgreementNames`. */
  agreement_name!: string;
  /** Address of the agreement's text. */
  action!: string;
  version!: string | number;

  constructor(values: Values<PartnerAgreement> = {}) {
    assignValues(this, values);
  }
}

/** A user's acceptance of one of them; without an `id` until the back end holds it. */
export class Agreement {
  id!: number;
  partner_agreement_id!: number;
  partner_agreement?: PartnerAgreement;
  version?: string | number;
  action?: string;
  agreed_at?: string | null;

  constructor(values: Values<Agreement> = {}) {
    assignValues(this, values);
  }
}
