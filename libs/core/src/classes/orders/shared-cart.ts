import { PlacementSide } from '../../constants/content-types';
import { MarloBaseClass } from '../marlo-base-class';
import { Values } from '../record';

/** A recommended cart as it was shared with a prospect. */
export class SharedCart extends MarloBaseClass {
  id!: string;
  recommended_cart_id!: string;
  /** Empty while no contact is chosen. */
  contact_id!: string;
  enrolling_sponsor_id!: string;
  placement_sponsor_id!: string;
  placement_side?: PlacementSide;
  /** In days; 0 for none. */
  autoship_frequency!: number;
  show_preview!: boolean;
  /** The cart's address without its scheme. */
  marlo_cart_url!: string;

  constructor(values?: Values<SharedCart>) {
    super(values);
  }
}

/** A person who began to order through a shared cart. */
export class SharedCartSignup extends MarloBaseClass {
  id!: string;
  first_name?: string;
  last_name?: string;
  status?: string;
  progress?: number;
  /** The step of the checkout that the person has reached. */
  page?: string;
  partner_last_updated?: string;

  constructor(values?: Values<SharedCartSignup>) {
    super(values);
  }
}

/** One step of such a person. */
export class SharedCartActivity extends MarloBaseClass {
  id!: string;
  activity_type?: string;
  message?: string;
  partner_event_timestamp?: string;
  shared_cart_signup_id!: string;

  constructor(values?: Values<SharedCartActivity>) {
    super(values);
  }

  getDescription(): string {
    switch (this.activity_type) {
      case 'start':
        return 'Started Shopping';
      case 'add_item':
        return 'Cart was Updated';
      default:
        return '';
    }
  }
}
