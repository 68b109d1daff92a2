import { Stop, failing, text, without } from './runner/stop.ts';

export default [
  { name: 'day', shows: 'task-type-list', largeTexts: true },
  { name: 'without-back-office', account: 2, shows: 'task-type-list' },
  { name: 'empty', prepare: without('tasks', 'contacts'), shows: text('get_started') },
  { name: 'failing', prepare: failing('/tasks'), shows: 'skeleton-task-type-list' },
] satisfies Stop[];
