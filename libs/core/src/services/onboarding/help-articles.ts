/*
 * Finds the help article for a topic, as a title key and an address. Each topic has a default
 * article, whose title doubles as the key to look for among the steps of one named help tutorial.
 * A matching step for the firm, or for all firms, wins over the default. The functions are pure:
 * callers pass in the loaded tutorials, and an empty list simply gives the defaults.
 */
import { Tutorial } from '../../classes/onboarding/tutorial';
import { MLM } from '../../constants/firms/mlm';
import { AUBREL } from '../../constants/firms/white-labeled-mlms';
import { HELP_TUTORIALS, TutorialType } from '../../constants/onboarding/tutorials';

const HELP_SITE = 'https://help.marlo.example';
const AUBREL_HELP_SITE = 'https://help.aubrel.example';

/** The translation key of its title, and its address. */
export type HelpArticle = readonly [title: string, url: string];

/** Offered when no step of the firm's help tutorials has an article of its own. */
export const HelpArticleDefaults = {
  AddProspectManually: {
    title: 'how_to_add_a_prospect_manually',
    url: `${HELP_SITE}/en/articles/3369874-how-to-add-a-prospect-manually`,
  },
  CompleteTask: {
    title: 'tutorial.step.title.how_to_view_complete_tasks',
    url: `${HELP_SITE}/en/articles/3519579-how-to-view-my-completed-tasks`,
  },
  DeleteContact: {
    title: 'tutorial.step.title.how_to_delete_a_contact',
    url: `${HELP_SITE}/en/articles/3506610-how-to-delete-a-contact`,
  },
  FillYourFunnel: {
    title: 'tutorial.step.title.fill_your_funnel',
    url: `${HELP_SITE}/en/articles/3370162-fill-your-funnel`,
  },
} as const;

const AUBREL_FILL_YOUR_FUNNEL_URL = `${AUBREL_HELP_SITE}/en/articles/5473866-what-is-fill-your-funnel`;

/**
 * Null when the tutorial or the step is missing. Only the first help tutorial of that name is
 * searched, and titles must be equal to the letter.
 */
export function getArticleFromTutorialSteps(
  tutorials: readonly Tutorial[],
  firm: MLM,
  tutorialName: string,
  stepTitle: string,
): HelpArticle | null {
  const tutorial = tutorials.find(
    ({ tutorial_type, name }) => tutorial_type === TutorialType.Help && name === tutorialName,
  );
  const step = tutorial?.tutorialsteps.find(
    ({ title, partner_mlm }) => title === stepTitle && [firm.id, 'all'].includes(partner_mlm),
  );
  return step ? [step.title, step.article_url ?? ''] : null;
}

/**
 * Changing a default's title also changes which step is found, since the same text serves as
 * search key and as displayed title.
 */
function articleOr(
  { title, url }: { title: string; url: string },
  tutorials: readonly Tutorial[],
  firm: MLM,
  tutorialName: HELP_TUTORIALS,
): HelpArticle {
  return getArticleFromTutorialSteps(tutorials, firm, tutorialName, title) ?? [title, url];
}

/**
 * Looks in the tutorial on the first task, so a step of the same title elsewhere is not found.
 */
export function getCompletedTaskArticle(tutorials: readonly Tutorial[], firm: MLM): HelpArticle {
  return articleOr(HelpArticleDefaults.CompleteTask, tutorials, firm, HELP_TUTORIALS.FirstTask);
}

export function getDeleteContactArticle(tutorials: readonly Tutorial[], firm: MLM): HelpArticle {
  return articleOr(HelpArticleDefaults.DeleteContact, tutorials, firm, HELP_TUTORIALS.ManagingContacts);
}

export function getAddProspectManuallyArticle(tutorials: readonly Tutorial[], firm: MLM): HelpArticle {
  return articleOr(HelpArticleDefaults.AddProspectManually, tutorials, firm, HELP_TUTORIALS.Prospecting);
}

/** Aubrel explains it on its own site. */
export function getFillYourFunnelArticle(tutorials: readonly Tutorial[], firm: MLM): HelpArticle {
  const { title, url } = HelpArticleDefaults.FillYourFunnel;
  // Changes only the fallback: a matching tutorial step still comes first for Aubrel too. The
  // title stays the same, so the lookup does as well.
  const article = { title, url: firm.id === AUBREL.id ? AUBREL_FILL_YOUR_FUNNEL_URL : url };
  return articleOr(article, tutorials, firm, HELP_TUTORIALS.Prospecting);
}
