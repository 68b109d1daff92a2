/*
 * Turns two compact tables into the list of tutorials: help articles first, then walkthroughs
 * whose tooltips point at places on the screen. Titles and descriptions are translation keys put
 * together from the names in the tables. One counter numbers tutorials and steps alike, so the
 * order of the entries decides the ids.
 */
import type { Fields } from '../collection.ts';

const HELP_SITE = 'https://help.marlo.example/en/articles';

/** The checklist: each item with the titles of its steps, and for whom a step is if not for everybody. */
const HELP: Readonly<Record<string, readonly (string | [title: string, partner_mlm: string])[]>> = {
  welcome_to_marlo: ['what_the_app_does_for_you', 'your_first_week'],
  tutorial_importing_contacts: ['import_from_your_phone', ['connect_your_back_office', 'integrated']],
  tutorial_managing_your_contacts: ['sort_your_contacts', 'how_to_delete_a_contact'],
  tutorial_prospecting: ['fill_your_funnel', 'what_to_say_first'],
  tutorial_complete_your_first_task: ['complete_a_task', 'how_to_view_complete_tasks'],
  tutorial_crush_your_daily: ['how_the_day_is_chosen'],
  tutorial_explore_the_customer_care_cycle: [['care_after_an_order', 'integrated']],
  tutorial_adding_your_first_customer_and_products: [['add_a_customer_with_products', 'nonIntegrated']],
  tutorial_adding_content: ['add_a_link_or_a_picture'],
  tutorial_creating_a_custom_list: ['make_a_list_of_your_own'],
  tutorial_invite_your_team: ['send_an_invitation'],
  team_care: [['who_needs_you_this_week', 'integrated']],
  marlo_glossary: ['words_from_a_to_z'],
};

/** Some are worth watching as well. */
const VIDEOS: Readonly<Record<string, string>> = {
  import_from_your_phone: 'm4organize8',
  fill_your_funnel: 'm4prospect2',
  care_after_an_order: 'm4carecycl9',
  who_needs_you_this_week: 'm4teamcare',
};

/**
 * One stop of a walkthrough, in the short form that createTutorials unfolds into a step with its
 * ui_data.
 */
interface WalkthroughStep {
  /**
   * Joined to the walkthrough's name in the translation keys, as in "daily_nav-your-day", so it
   * need be unique only within its walkthrough.
   */
  slug: string;
  /** Where its tooltip points: across in per cent of the screen, and down from its top. */
  at: [x: number, y: `${number}${'px' | '%'}`];
  /** The tooltip stands below that point unless this says otherwise. */
  alignment?: 'top' | 'center';
  /**
   * Passed on in ui_data as it stands; a step without one has undefined there, which JSON leaves
   * out.
   */
  modal_type?: string;
}

/**
 * The keys get the prefix "tutorial_" when the list is built, unlike those of the help table,
 * which have their full names already. The steps keep the order they have here.
 */
const WALKTHROUGHS: Readonly<Record<string, readonly WalkthroughStep[]>> = {
  daily_nav: [
    { slug: 'your-day', at: [50, '425px'] },
    { slug: 'reach-outs', at: [50, '320px'] },
    { slug: 'customers', at: [30, '420px'] },
    { slug: 'pace', at: [76, '100px'] },
    { slug: 'lists', at: [30, '93%'], alignment: 'top' },
    { slug: 'more', at: [90, '93%'], alignment: 'top' },
  ],
  create_a_contact: [
    { slug: 'add-a-contact', at: [40, '276px'] },
    { slug: 'contact-info', at: [50, '318px'] },
    { slug: 'categorize-contact', at: [50, '66%'] },
    { slug: 'schedule-reachout', at: [50, '66%'] },
    { slug: 'add-notes-tags', at: [30, '470px'] },
    { slug: 'contact-order', at: [50, '470px'] },
    { slug: 'add-product-tag', at: [50, '228px'] },
    { slug: 'save-contact', at: [50, '275px'] },
  ],
  create_content: [
    { slug: 'add-content', at: [40, '352px'], alignment: 'top' },
    { slug: 'content-type', at: [50, '40%'], alignment: 'top' },
    { slug: 'content-info', at: [50, '140px'], modal_type: 'content-info' },
    // further down the form
    { slug: 'add-language', at: [50, '50%'], alignment: 'center', modal_type: 'content-language' },
  ],
  create_a_task: [
    { slug: 'select-prospect', at: [40, '240px'] },
    { slug: 'click-complete', at: [50, '53%'], alignment: 'top' },
    { slug: 'feedback', at: [50, '29%'], alignment: 'top' },
    { slug: 'schedule-followup', at: [50, '72%'] },
    { slug: 'add-task-note', at: [50, '218px'] },
  ],
};

/** Every firm has the same tutorials; some of their steps are for certain firms only. */
export function createTutorials(): Fields[] {
  // Starts from 0 at each call, so repeated calls give the same ids. A tutorial takes its number
  // before its steps do: the first has 1, its two steps 2 and 3, and the second tutorial 4. An
  // entry put in the middle shifts all ids after it.
  let id = 0;
  const help = Object.entries(HELP).map(([name, steps]) => ({
    id: ++id,
    name,
    title: name,
    tutorial_type: 'help',
    platform: 'mobile',
    tutorialsteps: steps.map(step => {
      // A bare title is a step for everybody; a pair names the kind of firm it is for.
      const [title, partner_mlm] = Array.isArray(step) ? step : [step, 'all'];
      // Raises the counter before the object below reads it, so the step's id and its article
      // number go together: id 2 has article 3500002, with an address ending in
      // "3500002-what-the-app-does-for-you".
      const article_id = String(3_500_000 + ++id);
      return {
        id,
        partner_mlm,
        title: `tutorial.step.title.${title}`,
        article_id,
        article_url: `${HELP_SITE}/${article_id}-${title.replaceAll('_', '-')}`,
        video_id: VIDEOS[title] ?? '',
      };
    }),
  }));
  // Carries on with the same counter, so it has to come after the help list. A height of "425px"
  // is split into 425 and "px", and "93%" into 93 and "%"; this works for whole numbers only,
  // since the units are what is left once the first run of digits is gone.
  const walkthroughs = Object.entries(WALKTHROUGHS).map(([name, steps]) => ({
    id: ++id,
    name: `tutorial_${name}`,
    title: `tutorial_${name}`,
    tutorial_type: 'walkthrough',
    platform: 'mobile',
    tutorialsteps: steps.map(({ slug, at: [x, y], alignment = 'bottom', modal_type }) => ({
      id: ++id,
      partner_mlm: 'all',
      title: `tutorial.step.title.${name}-${slug}`,
      description: `tutorial.step.description.${name}-${slug}`,
      ui_data: {
        tooltip_pos: { x, y: parseInt(y), x_units: '%', y_units: y.replace(/\d+/, ''), alignment },
        modal_type,
      },
    })),
  }));
  return [...help, ...walkthroughs];
}
