import { translate } from '@jsverse/transloco';
import { findCountry } from '../../constants/locale/country-names';
import { MLM } from '../../constants/firms/mlm';
import { getMLMForUser } from '../../constants/firms/mlms';
import { WhiteLabeledMLMS } from '../../constants/firms/white-labeled-mlms';
import { DailyType, OnboardingStep } from '../../constants/user-enums';
import { MarloCountry } from '../marlo-country';
import { KANJI_NAME_COURTESY_WORD, KANJI_NAME_LOCALES, fullName } from '../names';
import { Values, assignValues } from '../record';
import { inSentence } from '../../utils/app-locale';

const DENIED_PUSH_STATUSES = ['push_hard_fail', 'push_soft_fail'];

/** What a firm's back office adds to a user. */
export interface PartnerExtra {
  shipping_address?: Partial<
    Record<'address1' | 'address2' | 'address3' | 'city' | 'state' | 'country' | 'postal', string | null>
  > | null;
  /** The title by which programmes rank the user. */
  highest_achieved_title?: string | null;
  [key: string]: unknown;
}

/** The signed-in user. */
export class MarloUser {
  pk!: number;
  first_name?: string;
  last_name?: string;
  local_first_name?: string;
  local_last_name?: string;
  email?: string;
  email_override?: string;
  locale?: string;
  country?: string;

  partner_mlm?: string | null;
  partner_mlm_other?: string;
  partner_data?: { raw_data?: { local1FirstName?: string; local1LastName?: string; [key: string]: unknown } } | null;
  partner_extra?: PartnerExtra | null;
  partner_system_username?: string;
  /** A secret: it travels to the back end and nowhere else. The store drops it. */
  partner_system_password?: string;
  last_partner_auth_failure?: string | null;
  last_partner_system_refresh?: string | null;
  is_partner_user?: boolean;
  partner_pilot_user?: boolean;

  daily_type?: DailyType;
  fill_funnel?: boolean;
  has_team_care_feature?: boolean;
  has_recommended_cart_feature?: boolean;
  tutorials_seen!: string[];
  onboarding_steps_complete!: string[];
  recent_tags!: string[];
  push_notification_status?: string;
  learning_important_date?: string | null;
  mobile_colour_mode?: string;
  activity_email_notification?: boolean;
  program_recognition_opt_in?: boolean;
  website?: string;
  enrollment_date?: string;
  invite_token?: string;
  is_forbidden?: boolean;
  marked_for_deletion?: boolean;

  picture_absolute_url?: string;
  picture_url?: string;
  picture_update_url?: string;

  num_downline?: number;
  num_customers?: number;
  num_prospects?: number;
  synced_facebook?: boolean;

  constructor(values: Values<MarloUser> = {}) {
    assignValues(this, values);
    this.tutorials_seen ??= [];
    const backOffice = this.partner_data?.raw_data;
    if (backOffice) {
      this.local_first_name ||= backOffice.local1FirstName;
      this.local_last_name ||= backOffice.local1LastName;
    }
    this.recent_tags ??= [];
    this.onboarding_steps_complete ??= [];
  }

  rawFirstName(): string | undefined {
    return this.first_name;
  }

  rawLastName(): string | undefined {
    return this.last_name;
  }

  localFirstName(): string | undefined {
    return this.local_first_name;
  }

  localLastName(): string | undefined {
    return this.local_last_name;
  }

  rawFullName(): string {
    return fullName(this.first_name, this.last_name);
  }

  rawFullNameReverse(): string {
    return fullName(this.last_name, this.first_name);
  }

  displayFullName(): string {
    if (!this.hasKanjiNames()) {
      return this.rawFullName();
    }
    if (this.local_last_name && this.local_first_name) {
      return `${this.local_last_name} ${this.local_first_name}`;
    }
    return this.politeLastName() || this.local_first_name || this.rawFullNameReverse();
  }

  displayFirstName(): string | undefined {
    return (this.hasKanjiNames() && (this.politeLastName() || this.local_first_name)) || this.first_name;
  }

  displayLastName(): string | undefined {
    return (this.hasKanjiNames() && this.politeLastName()) || this.last_name;
  }

  initials(): string {
    const first = this.first_name?.charAt(0) ?? '';
    const last = this.last_name?.charAt(0) ?? '';
    return this.hasKanjiNames() ? last + first : first + last;
  }

  getEmail(): string | undefined {
    return this.email_override || this.email;
  }

  getPictureURL(): string {
    return this.picture_absolute_url || this.picture_url || this.picture_update_url || '';
  }

  /** The survey or the tutorial is still to come. */
  isNewcomer(): boolean {
    return [OnboardingStep.Survey, OnboardingStep.FirstRun].some(
      step => !this.onboarding_steps_complete.includes(step),
    );
  }

  getPartnerMLM(): MLM {
    return getMLMForUser(this.partner_mlm);
  }

  hasCarts(): boolean {
    return !!(this.getPartnerMLM().hasRecommendedCarts || this.has_recommended_cart_feature);
  }

  /** The firm's word for its sellers. */
  getConsultantLabel(lowercase = false, plural = false): string {
    const name = this.getPartnerMLM().consultantName || 'consultant';
    const label: string = translate(plural ? `sellers.${name.toLowerCase()}` : name);
    return lowercase ? inSentence(label) : label;
  }

  isMLMWhitelabeled(): boolean {
    const { id } = this.getPartnerMLM();
    return WhiteLabeledMLMS.some(mlm => mlm.id === id);
  }

  deniedPushNotification(): boolean {
    return DENIED_PUSH_STATUSES.includes(this.push_notification_status ?? '');
  }

  /** Japan forbids contacting prospects. */
  isProspectContactingDisabled(): boolean {
    return findCountry(this.country)?.code === 'JP';
  }

  getUserIsoCountryCode(): string | null {
    return new MarloCountry({ name: this.country ?? '' }).country_code ?? null;
  }

  analyticsData(): Record<string, unknown> {
    const { pk, partner_mlm, partner_mlm_other, num_downline, num_customers, num_prospects } = this;
    const { last_partner_auth_failure, synced_facebook, last_partner_system_refresh, enrollment_date } = this;
    return {
      pk,
      name: this.rawFullName(),
      first_name: this.first_name,
      last_name: this.last_name,
      email: this.getEmail(),
      avatar: this.getPictureURL(),
      company: { id: partner_mlm, name: partner_mlm },
      partner_mlm,
      partner_mlm_other,
      partner_integrated: this.getPartnerMLM().integration,
      num_downline,
      num_customers,
      num_prospects,
      last_partner_auth_failure,
      synced_facebook,
      last_partner_system_refresh,
      enrollment_date,
    };
  }

  private hasKanjiNames(): boolean {
    return KANJI_NAME_LOCALES.includes(this.locale?.toLowerCase() ?? '');
  }

  private politeLastName(): string {
    return this.local_last_name ? this.local_last_name + KANJI_NAME_COURTESY_WORD : '';
  }
}
