/*
 * Three stops that go deeper into the task screens, each reusing the steps of the one before; the
 * last provokes a refused completion.
 */
import { Stop, failing, text } from './runner/stop.ts';

const toList = [text('task_type.reach_out')];
const toActions = [...toList, 'task button'];

export default [
  { name: 'list', steps: toList, shows: 'task-list-modal task', largeTexts: true },
  { name: 'actions', steps: toActions, shows: text('complete') },
  {
    name: 'completion-refused',
    steps: [...toActions, failing('/tasks', { method: 'PATCH', status: 400 }), text('complete')],
    shows: text('global.error.generic'),
  },
] satisfies Stop[];
