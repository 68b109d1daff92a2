/*
 * Tests the status drawn from a member's figures, the first level of the tree, and whom a member
 * has enrolled. The helpers build members whose id is their first name, so an expected list of ids
 * reads as a list of names.
 */
import { Contact } from '../../classes/contacts/contact';
import { Values } from '../../classes/record';
import { enrolledBy, qualificationOf, topLevelOf } from './enrollment-tree';

const member = (first_name: string, values: Values<Contact> = {}) =>
  new Contact({ id: first_name, first_name, account_status: 'active', ...values });
const under = (sponsor_first_name: string, sponsor_last_name = '') => ({
  partner_data: { sponsor_first_name, sponsor_last_name },
});
const ids = (members: Contact[]) => members.map(({ id }) => id);

// Figures may come as numbers or as text. An estimate of 600 reaches the limit and 599 does not,
// while a null or empty figure meets no condition at all.
it.each([
  [{ sv: 100, psqv: 600 }, 'met_ec'],
  [{ sv: '100.00', psqv: '600.00' }, 'met_ec'],
  [{ sv: 120, psqv: 300, grace_balance: 50, paid_as_title: 'EC' }, 'met_sv_not_psqv_grace'],
  [{ sv: 120, psqv: 300, grace_balance: 50, paid_as_title: 'C*' }, 'not_met_ec'],
  [{ sv: 120, psqv: null, grace_balance: 50, paid_as_title: 'EC' }, 'not_met_ec'],
  [{ sv: 50, psqv: 300, estimated_psqv: 600, grace_balance: 1, paid_as_title: 'EC' }, 'not_sv_met_epsqv_grace'],
  [{ sv: 50, psqv: 300, estimated_psqv: 599, grace_balance: 1, paid_as_title: 'EC' }, 'not_met_ec'],
  [{ sv: 50, psqv: 900, grace_balance: -1, paid_as_title: 'LI EC' }, 'not_sv_not_psqv_no_grace'],
  [{ sv: 50, paid_as_title: 'EC' }, 'not_sv_not_psqv_no_grace'],
  [{ sv: null, psqv: '', paid_as_title: 'EC' }, 'not_met_ec'],
  [{}, 'not_met_ec'],
])('the figures %j give the status %s', (kpi, status) => expect(qualificationOf(kpi)).toBe(status));

it('begins with the active members of the first level, by first name', () => {
  const first = ['bob', 'Émile', 'Alice', 'zoe', 'alice', ''].map(name => member(name, { level: 1 }));
  const others = [member('Ann', { level: 2 }), member('Al', { level: 1, account_status: 'cancelled' })];
  // Keys are compared in lower case by character code, so 'émile' comes after 'zoe'. 'Alice' and
  // 'alice' have equal keys and keep the order of the input.
  expect(ids(topLevelOf([...first, ...others]))).toEqual(['', 'Alice', 'alice', 'bob', 'zoe', 'Émile']);
});

describe('those whom a member has enrolled', () => {
  // Her name and the sponsor 'Mary Ann Smith' both become 'maryannsmith', once case and spaces are
  // dropped.
  const mary = member('maryann', { last_name: 'SMITH' });
  // OfAnother bears another enroller's id but Mary's name as sponsor, so it belongs to her only
  // when names take precedence over ids.
  const pool = [
    member('ByName', under('Mary Ann', 'Smith')),
    member('ById', { enroller_contact_id: mary.id }),
    member('OfAnother', { enroller_contact_id: 'other', ...under('Mary Ann', 'Smith') }),
    member('Gone', { enroller_contact_id: mary.id, account_status: 'cancelled' }),
    member(''),
  ];

  it.each([
    [false, ['ById', 'ByName']],
    [true, ['ByName', 'OfAnother']],
  ])('with matching by name %s are %j', (bySponsorName, expected) =>
    expect(ids(enrolledBy(pool, mary, bySponsorName))).toEqual(expected),
  );

  // Members without a sponsor have an empty key too, and would all match her if an empty name were
  // not ruled out.
  it('are nobody for a member without a name', () => expect(enrolledBy(pool, member(''), true)).toEqual([]));
});
