/*
 * Checks the programme configurations against the English texts and the link rules. One test
 * gathers every text key that a configuration uses; the other follows the bonus links through
 * country and language.
 */
import texts from '../../../../../src/i18n/en.json';
import { getRewardTitle } from '../../services/programs/milestone-rules';
import { getProgramLinks } from '../../services/programs/program-rules';
import { ProgramConfigs, RISING_STAR } from './program-configs';

describe('the configurations of programmes', () => {
  // the lint cannot follow keys that are put together
  it.each(ProgramConfigs)('name only texts that exist: $id', config => {
    const keys = [
      config.name,
      config.reminder,
      config.disclaimer,
      getRewardTitle(config),
      ...Object.values(config.milestoneNames ?? {}),
      ...config.details.flatMap(({ title, description, options = [] }) => [title, description, ...options]),
      ...config.details.flatMap(({ links }) => getProgramLinks(links, 'US', 'en-US').map(({ text }) => text)),
      ...(config.optionsRequirements ?? []).flatMap(option => [option.title, option.optionName, option.description]),
    ];
    // Optional texts that are absent are skipped. A failure lists the missing keys themselves,
    // which must be top-level keys of the JSON.
    expect(keys.filter(key => key && !(key in texts))).toEqual([]);
  });

  it.each([
    ['US', 'es-ES', ['us/es/bonus']],
    ['US', 'en-US', ['us/bonus']],
    ['CA', 'es-ES', ['ca/bonus']],
    ['GB', 'en-GB', []],
  ])('give a user in %s with %s the links %j', (country, locale, pages) => {
    // Relies on the bonus links standing in the last detail of RISING_STAR.
    const links = getProgramLinks(RISING_STAR.details.at(-1)?.links, country, locale);
    // Compares only what follows "rising_star/", so the host may change freely.
    expect(links.map(({ link }) => link.split('rising_star/')[1])).toEqual(pages);
  });
});
