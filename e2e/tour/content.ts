/*
 * Lists the tour's stops around library content: looking at an item and acting on it, adding a new
 * one, and managing folders. The item rows replace the library with a single made-up item, so
 * their steps can find its card by name. The folder rows work on the library as it is and open one
 * folder by its title. Each group has its own start page, added in the export at the end.
 */
import { openFolder } from '../library-steps.ts';
import { pictureFile } from '../picture-file.ts';
import { Preparation, Step, Stop, answering, failing, fill, find, text, until } from './runner/stop.ts';

/**
 * The main button in the footer of whichever screen is open. The same selector can thus stand
 * twice in a row of steps: in new-folder-refused the first tap leads to the name field and the
 * second sends the name.
 */
const ACTION = 'footer marlo-button-new button';
/**
 * Ends in 200 letters without a space (5 × 40), after an apostrophe, an unclosed tag and Japanese
 * letters.
 */
const LONG = `O'Neil <b> 山田 ${'Wolfe'.repeat(40)}`;
/**
 * Matches a part of the label, so card('Item', 'open') also finds the video, whose name goes on
 * after "Item". The name stands in double quotes within the selector and so must not contain any
 * itself.
 */
const card = (name: string, part: string) => `content-item [aria-label*="${name}"] .component__${part}`;

/** The library holds this one item, which the back end has filed unless it is the team's. */
function only(kind: 'user_content' | 'team_content' | 'partner_content', item: object): Preparation {
  // The computed key comes last and replaces the empty list of its kind; a team_content key exists
  // just when that kind is asked for. The item is spread after id and name, so it can bring its
  // own name, as the video does.
  const json = { user_content: [], partner_content: [], [kind]: [{ id: 1, name: 'Item', ...item }] };
  // The address must end after /content or go on with a question mark. Requests for
  // /content-folder and /content-folder-item therefore pass by this route and can be answered or
  // failed separately.
  return ({ page }) => page.route(/\/content(\?|$)/, route => route.fulfill({ json }));
}
const video = only('user_content', {
  name: `Item ${LONG}`,
  category: 'user_video',
  url: 'https://youtu.be/MayaEvening',
  thumbnail_url: '/media/content/16.svg',
  text: 'Filmed in my bathroom, with bad light and much fun.',
});
/**
 * Carries countries, which the details-countries row needs for its chips.
 */
const link = only('partner_content', {
  category: 'partner_link',
  url: 'https://aubrel.example/routine',
  thumbnail_url: '/media/content/12.svg',
  text: 'Six questions, and you know what suits your skin.',
  countries: ['United States', 'Canada'],
});
const shared = only('team_content', { category: 'team_script', owner_id: 1, text: 'Hello!' });

const toDetails = [card('Item', 'open'), until('content-details-modal')];
/**
 * Goes on from the open details; each stage waits for its own modal, so that the next tap does not
 * land on the screen below.
 */
const toActions = [...toDetails, text('actions'), until('content-actions-modal')];
const toPicker = [card('Item', 'more'), text('categorize'), until('marlo-content-item-select-folder')];

/**
 * The rows for refusals let the POST fail as late as possible, once the picker or the name field
 * is open, so that the way there is undisturbed.
 */
const items: Stop[] = [
  { name: 'card-menu', prepare: shared, steps: ['.grid .component__more'], shows: text('unshare') },
  { name: 'details', prepare: video, steps: toDetails, shows: '.component__play', largeTexts: true },
  { name: 'details-link', prepare: link, steps: toDetails, shows: text('link') },
  { name: 'details-shares', prepare: link, steps: [...toDetails, text('shared_on')], shows: 'table', largeTexts: true },
  { name: 'details-countries', prepare: link, steps: [...toDetails, text('available_in')], shows: '.chip' },
  { name: 'actions', prepare: video, steps: toActions, shows: text('delete_content') },
  {
    name: 'delete',
    prepare: shared,
    steps: [...toActions, text('delete_team_content')],
    shows: 'delete-content-modal p',
  },
  { name: 'edit', prepare: video, steps: [...toActions, text('edit')], shows: 'marlo-attachment-card', whole: true },
  { name: 'remove', prepare: link, steps: [text('remove_from_category')], shows: text('remove') },
  {
    name: 'picker-refused',
    prepare: link,
    steps: [...toPicker, failing('/content-folder-item', { method: 'POST' }), 'modal-button button:enabled'],
    shows: 'error-message p',
  },
  {
    name: 'picker-empty',
    prepare: [link, answering('/content-folder', { results: [] })],
    steps: toPicker,
    shows: text('content_category_list.message.no_content_in_category'),
  },
  {
    name: 'new-folder-refused',
    prepare: video,
    steps: [...toPicker, ACTION, until('folder-name-field'), failing('/content-folder', { method: 'POST' }), ACTION],
    shows: 'error-message p',
  },
];

const toKinds = [text('add_content'), until('add-content-modal')];
/**
 * Hands the file straight to the input, so no file dialog of the system has to be dealt with.
 */
const pickPicture: Step = async ({ page }) => page.locator('input[type=file]').setInputFiles(await pictureFile(page));
const toPicture = [...toKinds, text('add-content-message.upload_image'), pickPicture, until('picture-drop-zone img')];
/**
 * Takes the focus away without a tap elsewhere. The row expects the complaint about the address
 * after the field has been left.
 */
const leaveField: Step = ({ page }) => find(page, 'text-field input').blur();

const adding: Stop[] = [
  { name: 'add', steps: toKinds, shows: text('add-content-message.add_pdf'), largeTexts: true },
  {
    name: 'add-wrong-address',
    steps: [...toKinds, text('add-content-message.add_link'), fill('text-field input', 'aubrel.example'), leaveField],
    shows: text('url_must_be_valid'),
  },
  { name: 'add-picture', steps: toPicture, shows: text('remove_image') },
  { name: 'add-details', steps: [...toPicture, ACTION], shows: 'textarea', whole: true, largeTexts: true },
];

const toPanel = [
  text('content_categories'),
  until('content-item'),
  openFolder('Welcome pack'),
  text('content.folder_actions'),
];

/**
 * In delete-folder-refused the wait for the question comes before the failure and the confirming
 * tap, because ACTION would match the footer button of another screen too.
 */
const folders: Stop[] = [
  { name: 'folder-actions', steps: toPanel, shows: text('delete_category') },
  { name: 'rename-folder', steps: [...toPanel, text('edit_category')], shows: 'folder-name-field' },
  {
    name: 'delete-folder-refused',
    steps: [...toPanel, text('delete_category'), until('.screen__lead'), failing('/content-folder/'), ACTION],
    shows: 'error-message p',
  },
];

export default [
  ...folders.map(row => ({ ...row, path: '/app/more' })),
  ...items.map(row => ({ ...row, path: '/kit/content-cards' })),
  ...adding.map(row => ({ ...row, path: '/app/add' })),
];
