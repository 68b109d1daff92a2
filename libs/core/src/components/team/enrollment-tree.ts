import { Contact } from '../../classes/contacts/contact';
import { Figure } from '../../utils/percentage';
import { FPLTypes } from './fpl-types';

export const ACTIVE_CONTACT = 'active';
/** Before this day of the month the figures say too little for a status. */
export const FPL_ACTIVE_DATE = 15;

const EC_SV = 100;
const EC_PSQV = 600;
const TITLES_BELOW_EC = ['C', 'C*'];

/** A member's figures of this period, from the back office. */
export interface MemberKpi {
  sv?: Figure;
  psqv?: Figure;
  estimated_psqv?: Figure;
  grace_balance?: Figure;
  paid_as_title?: string | null;
}

export function kpiOf(member: Contact | undefined): MemberKpi {
  return member?.partner_extra?.['kpi'] ?? {};
}

/** A missing figure becomes NaN, which fails every comparison. */
export function amountOf(figure: Figure): number {
  return figure === '' ? NaN : Number(figure ?? NaN);
}

export function qualificationOf(kpi: MemberKpi): FPLTypes {
  const [sv, psqv, estimatedPsqv] = [kpi.sv, kpi.psqv, kpi.estimated_psqv].map(amountOf);
  const hasGrace = amountOf(kpi.grace_balance) > 0;

  if (sv >= EC_SV && psqv >= EC_PSQV) {
    return FPLTypes.MetEC;
  }
  if (!kpi.paid_as_title || TITLES_BELOW_EC.includes(kpi.paid_as_title)) {
    return FPLTypes.NotMetEC;
  }
  if (hasGrace && sv >= EC_SV && psqv < EC_PSQV) {
    return FPLTypes.MetSVNotPSQVGrace;
  }
  if (hasGrace && sv < EC_SV && (psqv >= EC_PSQV || estimatedPsqv >= EC_PSQV)) {
    return FPLTypes.NotSVMetEPSQVGrace;
  }
  return !hasGrace && (sv < EC_SV || psqv < EC_PSQV) ? FPLTypes.NotSVNotPSQVNoGrace : FPLTypes.NotMetEC;
}

/** Those whom the user has enrolled. */
export function topLevelOf(pool: readonly Contact[]): Contact[] {
  return activeByFirstName(pool.filter(({ level }) => Number(level) === 1));
}

/** Those whom a member has enrolled. Names can form circles, so the tree is only ever worked out one step ahead. */
export function enrolledBy(pool: readonly Contact[], member: Contact, bySponsorName: boolean): Contact[] {
  const name = nameKey(member.rawFullName());
  return activeByFirstName(
    pool.filter(({ enroller_contact_id, partner_data }) =>
      enroller_contact_id && !bySponsorName
        ? enroller_contact_id === member.id
        : !!name && nameKey(partner_data?.sponsor_first_name, partner_data?.sponsor_last_name) === name,
    ),
  );
}

function nameKey(...parts: (string | undefined)[]): string {
  return parts.join('').toLowerCase().replace(/\s/g, '');
}

function activeByFirstName(members: readonly Contact[]): Contact[] {
  return members
    .filter(({ account_status }) => account_status === ACTIVE_CONTACT)
    .map(member => ({ member, key: (member.rawFirstName() ?? '').toLocaleLowerCase() }))
    .sort((a, b) => Number(a.key > b.key) - Number(a.key < b.key))
    .map(({ member }) => member);
}
