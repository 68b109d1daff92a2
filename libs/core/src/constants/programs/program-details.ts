/*
 * Produces the descriptive sections of a programme from its id, as text keys and resource links.
 * Callers pass only what differs, and each omitted change falls back to a key or link set derived
 * from the id. The functions hold no state and build new sections on each call, so one programme's
 * sections can be changed without touching another's.
 */
import { ProgramDetailsSection, ProgramResourceLinks } from '../../classes/programs/program-config';

const RESOURCES_SITE = 'https://www.sorvane.example/programs';

/** What a programme's details have otherwise than most. */
interface DetailsChanges {
  /**
   * A complete key, used as it stands, unlike the endings in requirements.
   */
  qualificationPeriod?: string;
  requirementsTitle?: string;
  /** The endings of the keys of the listed requirements. */
  requirements?: readonly string[];
  /**
   * Replaces the usual links as a whole, so it must name every market that is to have any.
   */
  links?: ProgramResourceLinks;
}

/** The six sections in which every programme is described. */
export function detailsOf(id: string, changes: DetailsChanges = {}): ProgramDetailsSection[] {
  // For id "drive" and subject "overview" this gives programs.drive.description.overview.
  const text = (subject: string): string => `programs.${id}.description.${subject}`;
  return [
    { title: 'overview', description: text('overview') },
    {
      title: 'programs.title.qualification_period',
      description: changes.qualificationPeriod ?? text('qualification_period'),
    },
    { title: 'programs.title.eligible_markets', description: text('eligible_markets') },
    {
      title: changes.requirementsTitle ?? 'programs.title.requirements',
      description: text('requirements'),
      options: changes.requirements?.map(ending => text(`requirements-${ending}`)),
    },
    { title: 'programs.title.program_rewards', description: text('program_rewards') },
    { title: 'resources', links: changes.links ?? usualLinks(id) },
  ];
}

function usualLinks(id: string): ProgramResourceLinks {
  // The market code is lower case in the path but upper case as the key of the result.
  const inMarket = (market: string) => ({
    default: [
      { text: 'FAQs', link: `${RESOURCES_SITE}/${id}/${market}/faq` },
      { text: 'terms_and_conditions', link: `${RESOURCES_SITE}/${id}/${market}/terms` },
      { text: 'program-flyer', link: `${RESOURCES_SITE}/${id}/${market}/flyer` },
    ],
  });
  return { US: inMarket('us'), CA: inMarket('ca'), AU: inMarket('au') };
}

const risingStarLink = (page: string) => [
  { text: 'programs.rising_star.rising_star_bonus_resources', link: `${RESOURCES_SITE}/rising_star/${page}` },
];

/**
 * Only US has a second language; its es-ES entry stands beside the default one. JP appears here
 * but not in the usual links.
 */
export const RISING_STAR_LINKS: ProgramResourceLinks = {
  US: { 'es-ES': risingStarLink('us/es/bonus'), default: risingStarLink('us/bonus') },
  CA: { default: risingStarLink('ca/bonus') },
  AU: { default: risingStarLink('au/bonus') },
  JP: { default: risingStarLink('jp/') },
};
