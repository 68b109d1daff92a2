/*
 * Lists the tour's stops among the forms for adding and editing a contact, with mistyped input and
 * a refusing server among them. Each row gives the steps that lead to a state and, in shows, what
 * is on screen once it is reached. Step lists that several rows need are spread into them, so a
 * row spells out its whole way from the start page. The export joins the two groups and gives each
 * its start page.
 */
import { Step, Stop, failing, fill, hanging, text, until, withoutPhonebook } from './runner/stop.ts';

const OWEN = 2;

/** The text of a label also bears the mark of a needed field. */
const typeName = (first: string, last: string): Step[] => [
  fill('text-field:first-child [aria-required=true]', first),
  fill('text-field:last-child [aria-required=true]', last),
];
/**
 * Markup, an apostrophe, accents and Japanese letters show whether a name is printed as typed. The
 * last name ends in 51 letters without a space (17 × 3), which tests how a narrow layout breaks or
 * cuts it.
 */
const named = typeName('<b>Siobhán', `O'Neil 山田 ${'Featherstonehaugh'.repeat(3)}`);
const alreadyDone = ['#wizard-for-contact', text('previously_completed'), '.ngb-dp-today', text('save')];

/**
 * In contact-refused the failure is set up after the form is filled and just before the tap on
 * create, and for POST alone, so that reading contacts still works on the way there.
 */
const fromAddMenu: Stop[] = [
  { name: 'prospect-sheet', steps: [text('add_a_prospect')], shows: text('manually') },
  { name: 'customer-sheet', steps: [text('add_a_customer')], shows: text('manually') },
  {
    name: 'phone-pick',
    prepare: withoutPhonebook,
    steps: [text('add_a_prospect'), text('from_your_phone')],
    shows: 'add-prospect-phone-modal .screen',
  },
  {
    name: 'phone-picked-early',
    prepare: hanging('/contacts-paginated'),
    steps: [text('add_a_prospect'), text('from_your_phone')],
    shows: 'add-prospect-phone-modal avatar',
  },
  { name: 'contact', steps: [text('add_a_contact')], shows: text('create'), whole: true, largeTexts: true },
  {
    name: 'contact-mistyped',
    steps: [
      text('add_a_contact'),
      ...typeName(' ', 'Lee'),
      fill('[type=email]', 'lee@home'),
      fill('[type=tel]', 'none'),
    ],
    shows: text('phone_must_be_valid'),
  },
  {
    name: 'contact-refused',
    steps: [text('add_a_contact'), ...named, failing('/contacts', { method: 'POST', status: 400 }), text('create')],
    shows: text('global.error.generic'),
  },
  {
    name: 'categorise',
    steps: [text('add_a_contact'), ...named, text('create'), '[data-tour^=add_contact]'],
    shows: '.active',
  },
  { name: 'customer', steps: [text('add_a_customer'), text('manually')], shows: text('next') },
];

// the page behind the wizard has the same fields
const nameInWizard = ['#wizard', until('add-prospect-modal .screen'), ...named, text('next')];

/**
 * The wizard rows build on each other: wizard-note is wizard-date plus the tap on tomorrow, and
 * wizard-done extends wizard-follow-up in the same way. A change to nameInWizard or alreadyDone
 * therefore moves two stops. In edit-mistyped the day is 32, which no month has.
 */
const fromKit: Stop[] = [
  { name: 'address-search', steps: [fill(text('contact-form.address_search'), '12 Elm Street')], shows: '.list-row' },
  {
    name: 'categorise-without-back-office',
    account: OWEN,
    steps: ['#categorise'],
    shows: '.options',
    largeTexts: true,
  },
  { name: 'wizard-date', steps: nameInWizard, shows: text('tomorrow') },
  { name: 'wizard-note', steps: [...nameInWizard, text('tomorrow')], shows: text('attach_note_to') },
  { name: 'wizard-follow-up', steps: alreadyDone, shows: text('tomorrow') },
  { name: 'wizard-done', steps: [...alreadyDone, text('tomorrow')], shows: 'avatar-text span + span' },
  { name: 'edit', steps: ['#edit'], shows: text('status'), whole: true, largeTexts: true },
  { name: 'edit-customer', steps: ['#edit-customer'], shows: text('contact-edit.type_locked') },
  {
    name: 'edit-mistyped',
    steps: ['#edit', fill(text('contact-edit.day'), '32'), fill(text('contact-edit.year'), '85'), text('save')],
    shows: text('day_must_be_valid'),
  },
];

/**
 * The path is written after the spread, so it would win over a path in a row.
 */
export default [
  ...fromAddMenu.map(stop => ({ ...stop, path: '/app/add' })),
  ...fromKit.map(stop => ({ ...stop, path: '/kit/contact-forms' })),
] satisfies Stop[];
