/*
 * Lists the tour's stops for custom lists of contacts: the page, one list with its tabs and
 * actions, and the editor. The steps build on each other, as edit starts with open, and each ends
 * by waiting for its screen.
 */
import { Stop, answering, failing, fill, text, until } from './runner/stop.ts';

const INGRID = 5;
const path = '/app/lists';
const rows = '.component__campaigns button';
const open = [rows, until('campaign-detail-modal task')];
const edit = [...open, text('actions'), text('edit'), until('campaign-editor')];
/**
 * Counts from 1, as nth-child does, and stays within the first fieldset, since other parts of the
 * editor may have chips too.
 */
const typeChip = (nth: number) => `campaign-editor fieldset:first-of-type .chip:nth-child(${nth})`;

/**
 * In refused the new name is typed before the failure is set up, so the save is what meets it.
 */
export default [
  { name: 'page', path: `${path}?returnRoute=/app/more`, shows: rows, largeTexts: true },
  { name: 'none', path, prepare: answering('/campaigns', []), shows: 'lists-page img' },
  {
    name: 'new',
    account: INGRID,
    path,
    steps: [
      until(rows),
      text('add_a_custom_list'),
      typeChip(1),
      typeChip(2),
      'campaign-autocompleter button',
      'tag-selector-modal .list-row',
      text('done'),
    ],
    shows: 'campaign-autocompleter .list-row__title',
    whole: true,
    largeTexts: true,
  },
  { name: 'tasks', path, steps: open, shows: 'campaign-detail-modal task', largeTexts: true },
  { name: 'no-tasks', path, steps: [...open, 'marlo-tab:nth-child(2)'], shows: text('you_have_no_tasks') },
  {
    name: 'sending',
    path,
    steps: [...open, text('campaign.send_content'), text('select_all')],
    shows: 'task input:checked',
  },
  { name: 'people', path, steps: [...open, 'marlo-tab:nth-child(3)'], shows: 'contact-list-item' },
  { name: 'actions', path, steps: [...open, text('actions')], shows: text('add_a_contact') },
  { name: 'choice', path, steps: [...edit, typeChip(1), typeChip(2), text('save')], shows: text('add_remove') },
  {
    name: 'refused',
    path,
    steps: [...edit, fill('campaign-editor input', 'Winter'), failing('/campaigns', { status: 400 }), text('save')],
    shows: text('global.error.generic'),
  },
] satisfies Stop[];
