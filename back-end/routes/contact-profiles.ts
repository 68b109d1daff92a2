/*
 * Writes profile data into contacts that the accounts already hold. Team members get their
 * sponsor, a title and figures computed from the report data, and some contacts get personal
 * details. Values that a contact already has in its partner data win over the generated ones.
 */
import type { Account } from '../accounts.ts';
import type { BackEnd } from '../app.ts';
import type { Fields } from '../collection.ts';
import { teamFigures } from '../data/reports/figures.ts';
import { peopleOf } from '../data/reports/people.ts';

/** No calls of its own: it gives the contacts what their profiles show. */
export function addRoutes({ accounts }: BackEnd): void {
  accounts.forEach(account => {
    addBackOfficeData(account);
    addPersonalDetails(account);
  });
}

/** Sponsors and figures are those of the reports. */
function addBackOfficeData(account: Account): void {
  const { team, customers } = peopleOf(account);
  // Looked up by contact id below. If a contact occurs more than once, the Map keeps its last
  // entry.
  const newestFigures = new Map(teamFigures(account).map(figures => [figures.contact.id, figures]));
  team.forEach(({ id, sponsor_id, partner_data, partner_extra }, index) => {
    // Counts only customers directly under this member, not those further down.
    const own = customers.filter(customer => customer.sponsor_id === id).length;
    const extra = (partner_extra ?? {}) as Fields;
    const figures = newestFigures.get(id);
    // Without figures the copied values stay undefined, while the estimates become 0. With an sv
    // of 100 the estimate is 120. Five customers of one's own give 1 new one (5 % 2) and 2
    // preferred ones. The contact's own kpi values are spread last and win.
    const kpi = {
      sv: figures?.sv,
      psqv: figures?.psqv,
      estimated_sv: Math.round((figures?.sv ?? 0) * 1.2),
      estimated_psqv: Math.round((figures?.psqv ?? 0) * 1.2),
      ec_legs: figures?.['ec_legs'],
      lv_ec_legs: figures?.['lv_ec_legs'],
      paid_as_title: figures?.['paid_as_title'],
      l1_l2_volume: figures?.l1_l2_volume,
      l1_l6_volume: figures?.l1_l6_volume,
      new_customers: own % 2,
      new_pref_customers: 0,
      total_customers: own,
      total_pref_customers: Math.floor(own / 2),
      grace_balance: index % 3,
      ...(extra['kpi'] as Fields),
    };
    // The order of the spreads matters: stored partner data follows the generated values and
    // replaces them. `kpi` must follow `extra`, since it already contains the kpi from there; the
    // other way round, the generated figures would be lost.
    account.contacts.change(id, {
      enroller_contact_id: sponsor_id,
      partner_data: {
        display_title: index % 2 ? 'Consultant' : 'Senior Consultant',
        // a link names a contact by this id: /deeplink/contact/48200
        ...(index % 3 === 0 && { businessCentre: { name: 'Main centre', partnerId: 48_200 + index } }),
        ...(partner_data as Fields),
      },
      partner_extra: { cid: 48_200 + index, has_crp: index % 2 === 0, ...extra, kpi },
    });
  });
}

/** Of every tenth contact the user knows more. */
function addPersonalDetails({ contacts }: Account): void {
  contacts.list().forEach(({ id, first_name, last_name }, index) => {
    // Picks index 9, 19, 29 and so on.
    if (index % 10 === 9) {
      const handle = `${first_name}.${last_name}`.toLowerCase();
      // The remainders keep the birth date well formed, with years from 1970 to 1998 and months
      // from 01 to 09. Index 39 gives 1980-04-14, as 39 % 29 is 10 and 39 % 9 is 3.
      contacts.change(id, {
        company_name: 'Riverside Clinic',
        company_position: 'Nurse',
        birth_date: `19${70 + (index % 29)}-0${1 + (index % 9)}-14`,
        notes: 'Works night shifts: best reached in the afternoon.',
        facebook_id: handle,
        instagram_id: handle,
        linkedin_id: handle,
      });
    }
  });
}
