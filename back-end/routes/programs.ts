/*
 * Serves the records of an account's incentive programmes and lets the user start a programme,
 * save goals and select a reward. The lists and the changes go through programRecordsOf, so what a
 * change stores is read from the same records by the list routes. Reward pictures are drawn from
 * the number in their file name.
 */
import type { BackEnd } from '../app.ts';
import { addListRoute } from '../collection-routes.ts';
import type { Fields, Id, Stored } from '../collection.ts';
import { ProgramRecords, addRun, isOrdered, programRecordsOf, saveGoal } from '../data/program-records.ts';
import { newRun } from '../data/program-runs.ts';
import type { ProgramName } from '../data/programs.ts';

/**
 * The keys are the paths that clients ask for, and the values name the matching collection in the
 * program records. An entry here is all that a further list needs.
 */
const LISTS: Record<string, keyof ProgramRecords> = {
  programs: 'programs',
  'program-entries': 'entries',
  'program-goals': 'goals',
  milestones: 'milestones',
  'milestone-progress': 'milestoneProgress',
  'total-progress': 'points',
  'program-rewards': 'rewards',
};

const GIFT_COLOURS = ['#1d6b66', '#b8532c', '#5a4a96', '#2f6fae', '#a8476b'];

/** Incentive programmes: what the firm offers, and how far the user has come. */
export function addRoutes(backEnd: BackEnd): void {
  const { app } = backEnd;

  for (const [path, kind] of Object.entries(LISTS)) {
    // Wraps the rows in an object with results, the shape in which each of these lists is
    // answered.
    addListRoute(
      backEnd,
      path,
      account => programRecordsOf(account)[kind],
      results => ({ results }),
    );
  }

  app.post<{ Body: { program_id: Id } }>('/api/v1/:user_pk/start-program', async ({ account, body }, reply) => {
    const records = programRecordsOf(account);
    const program = records.programs.get(body.program_id);
    if (!program) {
      return reply.code(400).send({ program_id: ['There is no such programme.'] });
    }
    // Looks for an eligible entry of the same programme. The entry holds the programme as a nested
    // record, hence the comparison by its id.
    const running = records.entries
      .list()
      .find(entry => entry['is_eligible'] && (entry['program'] as Stored).id === program.id);
    // Starting a programme that is already running returns the entry found instead of adding a
    // second one. An entry that is not eligible does not stand in the way of a new run.
    return running ?? addRun(records, newRun(program['name'] as ProgramName));
  });

  // Takes several goals at once and answers with the results in the order of the request.
  app.post<{ Body: Fields[] }>('/api/v1/:user_pk/program-goals', async ({ account, body }) =>
    body.map(goal => saveGoal(programRecordsOf(account), goal)),
  );

  app.patch<{ Params: { id: string }; Body: { reward_selection_id: Id } }>(
    '/api/v1/:user_pk/milestone-progress/:id',
    async ({ account, params, body: { reward_selection_id } }, reply) => {
      const { milestoneProgress } = programRecordsOf(account);
      const progress = milestoneProgress.get(params.id);
      if (!progress) {
        return reply.code(404).send({ detail: 'Not found.' });
      }
      // Once the reward is ordered the selection is final, so this has to be checked before the
      // change below.
      if (isOrdered(progress)) {
        return reply.code(400).send({ reward_selection_id: ['The reward has been ordered already.'] });
      }
      milestoneProgress.change(progress.id, { reward_selection_id });
      return { user_milestone_id: progress.id, reward_selection_id };
    },
  );

  app.get<{ Params: { file: string } }>('/media/rewards/:file', async ({ params }, reply) => {
    // The colour fills the box and its lid, while the ribbon stays the same: 7 gives entry 2, and
    // a name without a number gives entry 0.
    const colour = GIFT_COLOURS[(Number.parseInt(params.file, 10) || 0) % GIFT_COLOURS.length];
    return reply
      .type('image/svg+xml')
      .send(
        `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><path fill="#f6efe2" d="M0 0h64v64H0z"/>` +
          `<path fill="${colour}" d="M15 23h34v8H15zM17 33h30v17H17z"/><path fill="#f3c969" d="M29 23h6v27h-6z"/>` +
          `<path fill="none" stroke="#f3c969" stroke-width="3" d="M32 22c-14 0-8-15 0 0 8-15 14 0 0 0z"/></svg>`,
      );
  });
}
