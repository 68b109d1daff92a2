/*
 * Lists the tour's stops on finding prospects: the task and recommendation lists, inviting,
 * merging, the phone and email imports and the picture chooser. The constants are pieces of the
 * way, each a list of steps or a single target, and the rows take them whole, in part or with more
 * steps behind. Preparations empty or change the account's records, or alter the browser, before
 * the app starts. Orders among the steps act from their place onwards.
 */
import { pictureFile } from '../picture-file.ts';
import { Step, Stop, failing, fill, hanging, text, until, without, withoutPhonebook } from './runner/stop.ts';

const path = '/kit/prospects';
const add = '/app/add';
/**
 * The first step taps, the second waits for a task. Rows that leave no task to show take `open[0]`
 * alone, since the wait would never end well; `invite[0]` is used likewise.
 */
const open = ['#open-prospects button', until('prospects task')];
const invite = ['#open-invite button', until('.cell')];
const phone = text('import_phone_contacts');
/**
 * The second entry has two uses: `email-providers` stops after the first tap and expects it as its
 * `shows`, the longer ways tap it.
 */
const email = [text('import_email_contacts'), text('continue_with_google')];
const importMailbox = [...email, fill('text-field input', 'maya@post.example'), text('import_contacts')];
const nobody = without('tasks', 'contacts');
const chooser = 'picture-drop-zone input';

/**
 * Goes to the input directly instead of through `find`, which counts visible elements only;
 * Playwright can set files on a hidden input too.
 */
const choosePicture: Step = async ({ page }) => page.locator(chooser).setInputFiles(await pictureFile(page));
/**
 * Name and type say PNG, but the content is the four letters `none`. The file thus passes for a
 * picture by its label and fails when it is decoded.
 */
const chooseDamaged: Step = ({ page }) =>
  page.locator(chooser).setInputFiles({ name: 'a.png', mimeType: 'image/png', buffer: Buffer.from('none') });

/**
 * The phone and invite rows lay their order right before the tap that makes the call: the
 * phonebook hangs or answers 403 from then on, and the refusal of `direct-invites` is limited to
 * POST, so loads go through.
 */
export default [
  { name: 'today', path, steps: open, shows: 'prospects task', largeTexts: true },
  { name: 'selecting', path, steps: [...open, 'marlo-toggle input', 'task button'], shows: text('next') },
  { name: 'recommended', path, steps: [...open, text('recommended')], shows: 'contact-list-item', largeTexts: true },
  {
    name: 'nobody-to-recommend',
    path: `${path}?recommended=1`,
    // Keeps the contacts and changes their guessed type, unlike `nobody`, which removes them:
    // people are there, but none to recommend.
    prepare: (_, { contacts }) =>
      contacts.list().forEach(({ id }) => contacts.change(id, { contact_type_guessed: '' })),
    steps: [open[0]],
    shows: text('theres_no_prospects_to_recommend'),
  },
  { name: 'popular-searches', path, steps: [...open, text('search')], shows: 'search-result-item' },
  { name: 'no-tasks', path, prepare: without('tasks'), steps: [open[0]], shows: text('you_have_no_prospect_tasks') },
  { name: 'first-use', path, prepare: nobody, steps: [open[0]], shows: text('start_prospecting') },
  { name: 'menu', path, steps: [...open, '.component__add'], shows: text('email_contacts') },

  { name: 'invite-contacts', path, steps: invite, shows: '.cell', largeTexts: true },
  { name: 'invite-nobody', path, prepare: nobody, steps: [invite[0]], shows: text('start_prospecting') },
  { name: 'invite', path, steps: [...invite, '.cell__invite'], shows: 'footer marlo-button-new button:enabled' },
  {
    name: 'invite-failing',
    path,
    steps: [...invite, failing('direct-invites', { method: 'POST', status: 400 }), '.cell__invite'],
    shows: text('contact_invite.no_link'),
  },
  {
    name: 'merge',
    path: '/app/contacts',
    steps: ['contact-list-item:has(.component__type--prospect) button', text('details'), text('merge_contact')],
    shows: 'merge-contact .list-row',
  },
  {
    name: 'merge-question',
    path: '/app/contacts',
    steps: [
      'contact-list-item button:has(.icon-kebab)',
      'action-sheet-button:has(.icon-downline)',
      'merge-contact .list-row',
    ],
    shows: text('merge'),
  },

  { name: 'phone-import', path: add, steps: [phone], shows: text('lets_do_this_ellipsis') },
  {
    name: 'phone-import-reading',
    path: add,
    steps: [hanging('__phonebook'), phone, text('next')],
    shows: text('retrieving_ellipsis'),
  },
  {
    name: 'phone-import-refused',
    path: add,
    steps: [({ page }) => page.route('**/__phonebook', route => route.fulfill({ status: 403 })), phone, text('next')],
    shows: text('go_to_settings'),
  },
  {
    name: 'phone-import-browser',
    path: add,
    prepare: withoutPhonebook,
    steps: [phone],
    shows: text('sync.unavailable'),
  },

  { name: 'email-providers', path: add, steps: [email[0]], shows: email[1] },
  { name: 'email-address', path: add, steps: email, shows: text('import_contacts') },
  {
    name: 'email-failing',
    path: add,
    prepare: failing('nylas', { status: 400 }),
    steps: importMailbox,
    shows: text('try_again'),
  },
  { name: 'email-importing', path: add, steps: importMailbox, shows: text('fantastic') },

  { name: 'picture-source', path, steps: [text('change_picture')], shows: text('add_or_update') },
  { name: 'picture-crop', path, steps: [text('change_picture'), choosePicture], shows: '.ngx-ic-cropper' },
  {
    name: 'picture-damaged',
    path,
    steps: [text('change_picture'), chooseDamaged],
    shows: '.refusal',
    // the cropper logs the picture's error event
    tolerates: [/Error: Event/],
  },
] satisfies Stop[];
