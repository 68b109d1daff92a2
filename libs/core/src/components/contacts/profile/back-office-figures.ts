import { Contact } from '../../../classes/contacts/contact';

export interface Figure {
  /** Translation key. */
  label: string;
  value: unknown;
  /** The value is a translation key, too. */
  isKey?: boolean;
}

const KPI_LABELS = {
  l1_l2_volume: 'report.columns.l1_l2_volume',
  l1_l6_volume: 'report.columns.l1_l6_volume',
  new_customers: 'report.columns.new_customers',
  new_pref_customers: 'report.columns.new_pref_customers',
  total_customers: 'report.columns.total_dlc',
  total_pref_customers: 'report.columns.total_pref_customers',
};

/** The figures that the back office has sent about a contact; 0 is one. */
export function backOfficeFigures({ partner_extra }: Contact): Figure[] {
  const kpi = (partner_extra?.['kpi'] ?? {}) as Record<string, unknown>;
  const figures: Figure[] = [
    ...Object.entries(KPI_LABELS).map(([field, label]) => ({ label, value: kpi[field] })),
    { label: 'cid', value: partner_extra?.['cid'] },
  ].filter(({ value }) => (value ?? '') !== '');
  const flags = [
    { label: 'enrolled_in_crp', isSet: partner_extra?.['has_crp'] },
    { label: 'grace_balance_available', isSet: kpi['grace_balance'] },
  ];

  // two bare "no"s would be all that a prospect shows
  return figures.length || flags.some(({ isSet }) => isSet)
    ? [...figures, ...flags.map(({ label, isSet }) => ({ label, value: isSet ? 'yes' : 'no', isKey: true }))]
    : [];
}

/** A sponsor is known by name only; this gives the name what it takes to be shown like a contact's. */
export function sponsorOf({ partner_data }: Contact, role: 'enroller' | 'sponsor'): Contact | undefined {
  const sponsor = new Contact({
    first_name: partner_data?.[`${role}_first_name`] ?? '',
    last_name: partner_data?.[`${role}_last_name`] ?? '',
    local_first_name: partner_data?.[`${role}_local_first_name`],
    local_last_name: partner_data?.[`${role}_local_last_name`],
  });
  return sponsor.first_name || sponsor.last_name ? sponsor : undefined;
}
