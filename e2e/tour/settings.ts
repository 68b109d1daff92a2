/*
 * Lists the screens reached from the More tab, from links, profile and rewards to account deletion
 * and help, plus one about signing in to the partner again. The step lists build on each other, so
 * a change to an early one moves each row behind it. What a row prepares is in place before the
 * page opens, while a failure put among the steps starts only at that point.
 */
import { Preparation, Stop, answering, failing, fill, hanging, text, until } from './runner/stop.ts';

const HARUKA = 3;
const CARLOS = 4;
const LENA = 30;

/**
 * Merges the changes into the account's user before the app first loads it; fields that aren't
 * named keep their values. It runs after the walk has set the locale, so a locale given here would
 * win.
 */
const user =
  (changes: object): Preparation =>
  (_, account) =>
    Object.assign(account.user, changes);

/**
 * The wait for the modal comes between two clicks, so that the next text is looked for once the
 * modal is there.
 */
const toProfile = [text('profile'), until('settings-modal')];
const toSheet = [...toProfile, text('settings'), until('extended-settings-modal')];
/**
 * Ends with a click on the check row. The delete row stops there to look, and goodbye goes on to
 * the button that deletes.
 */
const toDeletion = [...toSheet, text('account_deletion.delete_account'), 'delete-account-modal check-row'];
const toHelp = [text('help_and_learning')];

/**
 * The profile-refused row strains the layout and the escaping at once: the address is 5 × 20 + 12
 * = 112 characters long, and the name holds an apostrophe and a tag. Its failure is limited to
 * PATCH and set after the profile has opened. Rows marked whole have the viewport stretched to
 * what scrolls, up to 6000 pixels.
 */
const fromMore: Stop[] = [
  { name: 'more', shows: text('assign_to_orders'), largeTexts: true },
  { name: 'more-links', account: HARUKA, steps: [text('links')], shows: text('more_links.name.newsnook') },
  { name: 'links-tab', account: CARLOS, steps: [text('links')], shows: text('more_links.name.shop_now') },
  { name: 'profile', steps: toProfile, shows: 'profile', largeTexts: true },
  {
    name: 'profile-refused',
    account: LENA,
    prepare: user({ email_override: `${'wolfe'.repeat(20)}@example.com`, push_notification_status: 'push_soft_fail' }),
    steps: [
      ...toProfile,
      fill('profile input', "O'Neil <b>"),
      failing('auth/user', { method: 'PATCH', status: 400 }),
      text('update'),
    ],
    shows: text('global.error.generic'),
    whole: true,
  },
  { name: 'rewards', account: HARUKA, steps: toProfile, shows: text('vq_profile.recognition_settings'), whole: true },
  {
    name: 'rewards-loading',
    account: HARUKA,
    prepare: hanging('recognition-profile'),
    steps: toProfile,
    shows: text('loading_ellipsis'),
    whole: true,
  },
  {
    name: 'rewards-failing',
    account: HARUKA,
    prepare: failing('recognition-profile'),
    steps: toProfile,
    shows: text('try_again'),
    whole: true,
  },
  {
    name: 'recognition',
    account: HARUKA,
    steps: [...toProfile, text('vq_profile.recognition_settings')],
    shows: text('vq_profile.share_city'),
  },
  { name: 'sheet', account: LENA, steps: toSheet, shows: text('account_deletion.delete_account') },
  { name: 'password', account: LENA, steps: [...toSheet, text('change_password')], shows: text('show_password') },
  { name: 'delete', account: LENA, steps: toDeletion, shows: text('this_is_irreversible'), largeTexts: true },
  {
    name: 'goodbye',
    account: LENA,
    steps: [...toDeletion, 'delete-account-modal .component--danger'],
    shows: text('account_deletion.goodbye'),
  },
  {
    name: 'cancel-deletion',
    account: LENA,
    prepare: user({ marked_for_deletion: true }),
    steps: [...toSheet, text('account_deletion.cancel_account_deletion')],
    shows: text('no_thanks'),
  },
  { name: 'notifications', steps: [...toSheet, text('notifications')], shows: 'check-row' },
  {
    name: 'notifications-failing',
    prepare: failing('user-notification-settings'),
    steps: [...toSheet, text('notifications')],
    shows: text('settings_not_loaded'),
  },
  { name: 'help', steps: toHelp, shows: 'checklist-item' },
  { name: 'help-empty', prepare: answering('/tutorials', []), steps: toHelp, shows: text('more_articles') },
  { name: 'help-steps', steps: [...toHelp, text('tutorial_prospecting')], shows: text('play_video') },
];

/**
 * The credentials row stays outside the mapping because it has no path and so starts at the walk's
 * default, /app/daily.
 */
export default [
  ...fromMore.map(row => ({ ...row, path: '/app/more' })),
  {
    name: 'credentials',
    prepare: user({ last_partner_auth_failure: '2024-05-01T08:00:00Z' }),
    steps: [text('reauthenticate')],
    shows: text('show_password'),
  },
] satisfies Stop[];
