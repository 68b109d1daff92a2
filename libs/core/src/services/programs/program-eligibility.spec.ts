import { MarloCountry } from '../../classes/marlo-country';
import { MarloUser } from '../../classes/user/marlo-user';
import { Program } from '../../classes/programs/program';
import { ProgramEntry, ProgramTile } from '../../classes/programs/program-entry';
import * as rules from './program-eligibility';

const COUNTRIES = ['United States', 'Japan', 'France'].map(name => new MarloCountry({ name }));
const PAST = { user_program_start_date: '2020-01-01', user_program_end_date: '2020-06-30' };

const userAt = (highest_achieved_title?: string, country = 'United States') =>
  new MarloUser({ country, partner_extra: { highest_achieved_title } });

const programOf = (name: string, values: Partial<Program> = {}) =>
  new Program({
    id: name,
    name,
    country_code: 'us',
    current_start_date: '2025-01-01',
    current_end_date: '2999-06-30',
    ...values,
  });

describe('who may take part in a programme', () => {
  it.each<[string, Partial<Program>, string | undefined, boolean]>([
    ['arrive_at_v', {}, 'LI EC', false],
    ['arrive_at_v', {}, 'LII EC', true],
    ['vqx_circle', {}, 'LIV EC', false],
    ['vqx_circle', {}, 'Premier EC', true],
    ['drive', {}, undefined, false],
    ['drive', { always_eligible: true }, 'C*', true],
    ['rising_star', {}, undefined, true],
    ['newer_than_the_app', {}, 'VQx', false],
  ])('%s %j at %s: %s', (name, values, title, expected) => {
    expect(rules.isEligibleForProgram(programOf(name, values), undefined, userAt(title))).toBe(expected);
  });

  it('lets an open entry stand in for the title', () => {
    expect(rules.isEligibleForProgram(programOf('drive'), new ProgramEntry({ is_eligible: true }), userAt())).toBe(
      true,
    );
  });

  it('finds the cut-off zone by a country’s code or name', () => {
    const zones = ['jp', 'JAPAN', 'France', undefined].map(name => rules.getCutoffTimezoneByCountry(COUNTRIES, name));
    expect(zones).toEqual(['Japan', 'Japan', 'America/Los_Angeles', 'America/Los_Angeles']);
  });
});

describe('the lists of programmes', () => {
  const open = {
    id: 'open',
    is_eligible: true,
    user_program_start_date: '2025-01-15',
    user_program_end_date: '2999-06-01',
  };
  const done = { id: 'done', is_eligible: false, ...PAST };
  const left = { ...open, id: 'left', is_eligible: false };
  const earlier = { ...open, id: 'earlier', user_program_start_date: '2024-11-15' };
  const over = { ...done, id: 'over', is_eligible: true };

  // each list as the ids of its tiles' entries; "new" is a tile without one
  it.each<[string, Program, Partial<ProgramEntry>[], eligible: string, complete: string, all: string]>([
    ['not started', programOf('arrive_at_v'), [], 'new', '', 'new'],
    ['not started, and over', programOf('arrive_at_v', { current_end_date: '2025-06-30' }), [], 'new', '', 'new'],
    ['above the user’s title', programOf('drive'), [], '', '', ''],
    ['above the title, yet entered', programOf('drive'), [open], '', '', 'open'],
    ['open to all, entered', programOf('drive', { always_eligible: true }), [open], 'open', '', 'open'],
    ['hidden', programOf('wayfarer', { hidden: true }), [open, done], '', '', ''],
    ['of another market', programOf('wayfarer', { country_code: 'JP' }), [open, done], '', 'done', ''],
    ['done, not repeatable', programOf('arrive_at_v'), [done], '', 'done', 'done'],
    ['left before its end', programOf('arrive_at_v'), [left], '', '', 'left'],
    ['done, repeatable', programOf('wayfarer'), [done], 'new', 'done', 'done new'],
    ['entered in another month, repeatable', programOf('wayfarer'), [earlier], 'earlier', '', 'earlier'],
    ['over, yet still open, repeatable', programOf('wayfarer'), [over], 'over', '', 'over new'],
    ['done and entered again', programOf('wayfarer'), [done, open], 'open', 'done', 'done open'],
    ['Rising Star, not started', programOf('rising_star'), [], 'new', '', ''],
    ['an entry without its programme', programOf('drive'), [{ ...done, program: undefined }], '', '', ''],
  ])('%s', (_, program, values, ...expected) => {
    const entries = values.map(entry => new ProgramEntry({ program, ...entry }));
    const user = userAt('LII EC');
    const ids = (tiles: ProgramTile[]) => tiles.map(({ programEntry }) => programEntry?.id ?? 'new').join(' ');
    expect([
      ids(rules.buildEligiblePrograms(entries, [program], COUNTRIES, user)),
      ids(rules.buildCompletePrograms(entries, COUNTRIES, user)),
      ids(rules.buildAllPrograms(entries, [program], COUNTRIES, user)),
    ]).toEqual(expected);
  });
});
