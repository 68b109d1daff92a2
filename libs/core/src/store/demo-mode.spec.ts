/*
 * Runs the task reducer as a real and a demo slice side by side and checks that neither takes the
 * other's actions.
 */
import { Action, combineReducers } from '@ngrx/store';
import { Task } from '../classes/tasks/task';
import { AddTaskSuccess, LoadAllTasksSuccess, UpdateTask, UpdateTaskSuccess } from './actions/tasks.actions';
import { realAndDemo } from './demo-mode';
import { tasksReducer } from './reducers/tasks.reducer';

describe('the tutorial’s demo tasks', () => {
  const reducer = combineReducers(realAndDemo('tasks', tasksReducer));
  // Folds the actions over the start state, so `after()` without arguments yields both slices
  // untouched.
  const after = (...actions: Action[]) => actions.reduce(reducer, reducer(undefined, { type: 'start' }));

  it('wait for no load', () => {
    expect(after()).toMatchObject({ real: { loaded: false }, demo: { loaded: true } });
  });

  it('stay apart from the real ones', () => {
    const task = new Task({ id: 'demo', is_demo_data: true });
    const done = new Task({ ...task, completed: true });
    // Of these four actions only the load answer is for the real slice; the add and both updates
    // end in the demo one.
    const { real, demo } = after(
      new AddTaskSuccess(task),
      new LoadAllTasksSuccess([new Task({ id: 'real' })]),
      new UpdateTask(done),
      new UpdateTaskSuccess(done),
    );
    expect(Object.values(real.entities)).toMatchObject([{ id: 'real' }]);
    expect(Object.values(demo.entities)).toMatchObject([{ id: 'demo', completed: true }]);
  });
});
