/*
 * Lists the tour's stops around a contact's profile: filled, odd, unknown, loading and refused,
 * with its activity, tags and samples. For a contact the account already has, `profileOf` supplies
 * a preparation that picks and changes it and steps that open its page, and `row` joins these with
 * what the stop adds. The stops for `nobody` and for the newcomer name their path themselves.
 * Preparations run before the app starts, the steps after it.
 */
import type { Account } from '../../back-end/accounts.ts';
import { notesOf } from '../../back-end/routes/contact-notes.ts';
import type { Fields } from '../../back-end/collection.ts';
import { Preparation, Stop, answering, failing, fill, hanging, text, until } from './runner/stop.ts';

const OWEN = 2;
const ACTION = 'footer marlo-button-new button';

/** By their places among the contacts of every made-up account. */
const [PROSPECT, CUSTOMER, TEAM_MEMBER] = [3, 9, 29];

/**
 * Goes by position in the list, not by id; an account with too few contacts yields undefined, and
 * reading its `id` then throws.
 */
const contactAt = (account: Account, index: number) => account.contacts.list()[index];

/** The way to the profile of an account's contact. */
function profileOf(index: number, changes?: Fields, also: Preparation[] = []) {
  // Shared by the preparation, which sets it, and the `goto` step, which reads it later. Each call
  // of `profileOf` has its own, so rows don't mix up their contacts.
  let id = '';
  const choose: Preparation = (_, account) => {
    id = String(contactAt(account, index).id);
    account.contacts.change(id, changes ?? {});
  };
  // `choose` comes first, so those in `also` find the contact already changed. The wait for the
  // list lets the app finish its start before `goto` loads the profile's address; routes laid by
  // `hanging` outlast that load.
  return {
    prepare: [choose, ...also],
    steps: [until('task-type-list'), ({ page, url }) => page.goto(`${url}/contact/${id}`), until('contact-details')],
  } satisfies Partial<Stop>;
}

/**
 * `rest` is spread last and wins, so the steps have to be joined by hand. A `prepare` in `rest`
 * would replace the one that picks the contact; extra preparations go through the third argument
 * of `profileOf`.
 */
function row(name: string, way: ReturnType<typeof profileOf>, rest: Omit<Stop, 'name'>): Stop {
  return { name, ...way, ...rest, steps: [...way.steps, ...(rest.steps ?? [])] };
}

const NEWCOMER = { id: 'newcomer', first_name: 'Ida', last_name: 'Berg', contact_type: 'prospect' };

/**
 * Values that strain the layout and the escaping: a name with markup, an apostrophe and wide
 * characters, a last name of 3 × 35 = 105 letters without a space to break at, and an email with
 * 12 × 5 + 4 = 64 characters before the @.
 */
const ODD = {
  first_name: "<b>O'Neil</b> 山田 🌸",
  last_name: 'Wolfeschlegelsteinhausenbergerdorff'.repeat(3),
  email: `${'long.'.repeat(12)}name@mail.example`,
  account_status: 'inactive',
  address1: '1400 West Lavender Boulevard',
  do_not_contact: true,
};

const toSamples = [text('send_a_sample'), until('sample-product-item')];
const toDate = [...toSamples, 'sample-product-item button', ACTION, until('input-datepicker')];
/**
 * Stops short of saving, so that `note-saving` can lay its `hanging` between the typing and the
 * tap on `ACTION`.
 */
const writeNote = [text('activity'), '.quick-action:has(.icon-note-add)', fill('textarea', 'Ask about the move.')];

export default [
  row('customer', profileOf(CUSTOMER), {
    steps: [until('timezone-weather i')],
    shows: text('lifetime_value'),
    whole: true,
    largeTexts: true,
  }),
  row('team-member', profileOf(TEAM_MEMBER), { shows: text('enroller'), whole: true }),
  row('without-back-office', profileOf(0), { account: OWEN, shows: text('last_order') }),
  row('odd-values', profileOf(PROSPECT, ODD), { shows: text('inactive_account'), whole: true }),
  row('no-weather', profileOf(PROSPECT, {}, [hanging('/weather')]), { shows: 'timezone-weather span' }),
  // the app asks for whom it doesn't know
  { name: 'unknown', path: '/contact/nobody', shows: text('contact_not_found'), tolerates: [/contacts\/nobody/] },
  {
    name: 'loading',
    prepare: hanging('/contacts/nobody'),
    path: '/contact/nobody',
    shows: 'contact-profile ion-spinner',
  },
  {
    name: 'not-loaded',
    prepare: failing('/contacts/nobody', { status: 400 }),
    path: '/contact/nobody',
    shows: text('contact_not_loaded'),
  },
  row('activity', profileOf(CUSTOMER), { steps: [text('activity')], shows: 'marlo-product-stacker', largeTexts: true }),
  row('activity-samples', profileOf(PROSPECT), {
    steps: [text('activity'), 'samples-sent button.title'],
    shows: 'sample-details',
    whole: true,
  }),
  {
    name: 'activity-empty',
    // the made-up notes are dealt out at their first reading
    prepare: [(_, account) => notesOf(account), (_, { contacts }) => contacts.add(NEWCOMER)],
    path: '/contact/newcomer',
    steps: [until('contact-details'), text('activity')],
    shows: text('no_recent_history'),
  },
  row('note-saving', profileOf(PROSPECT), {
    steps: [...writeNote, hanging('/contact-notes'), ACTION],
    shows: text('saving_note'),
  }),
  row('tags', profileOf(PROSPECT, { tags: ['yoga', 'book club'] }), { steps: [text('tags')], shows: 'tags-editor' }),
  row('tags-empty', profileOf(CUSTOMER, { tags: [] }), { steps: [text('tags')], shows: text('no_tags_yet') }),
  row('samples', profileOf(PROSPECT), {
    steps: [...toSamples, 'sample-product-item button'],
    shows: 'sent-sample-modal h1',
    whole: true,
  }),
  row('samples-none', profileOf(PROSPECT, {}, [answering('sample-products', { results: [] })]), {
    steps: [text('send_a_sample')],
    shows: text('no_available_samples.message'),
  }),
  row('samples-refused', profileOf(PROSPECT), {
    steps: [...toDate, 'input-datepicker input', '.ngb-dp-today', failing('/sent-samples', { method: 'POST' }), ACTION],
    shows: text('global.error.generic'),
  }),
] satisfies Stop[];
