/*
 * Checks what a tutorial answers for a step number, including numbers outside its list and names
 * without a walkthrough. The getters are read together, so each table row describes a step
 * completely.
 */
import { Tutorial } from './tutorial';

/**
 * Flattens a step's answers into one list: tooltip, completing target, interactive, delay and
 * start event. A target without a type becomes an empty string, while "data-tour:" means a type
 * without a name.
 */
const answersOf = (tutorial: Tutorial, step: number) => {
  const { type, dataTour, event } = tutorial.getStepCompleteTarget(step);
  return [
    tutorial.getTooltipPosition(step),
    type && `${type}:${dataTour || event}`,
    tutorial.getIsInteractiveStep(step),
    tutorial.getInteractiveStepDelay(step),
    tutorial.getManualInteractiveStepEvent(step)?.type ?? '',
  ];
};

describe('Tutorial', () => {
  // Steps 0 and 9 fall back to otherSteps; step 7 of the daily tour has none, so the plain
  // defaults apply.
  it.each([
    ['tutorial_daily_nav', 2, ['bottom', '', false, 0, '']],
    ['tutorial_daily_nav', 7, ['right', '', false, 0, '']],
    [
      'tutorial_create_a_contact',
      1,
      ['none', 'data-tour:contacts_emptystate_adding_a_contact', false, 250, 'onTutorialOpenAddContact'],
    ],
    ['tutorial_create_a_contact', 2, ['left', 'event:tutorial.onContactAdded', true, 250, '']],
    ['tutorial_create_a_contact', 4, ['bottom', 'data-tour:marlo-modal-action-button', true, 500, '']],
    ['tutorial_create_a_contact', 0, ['right', 'data-tour:', true, 0, '']],
    ['tutorial_create_content', 3, ['left', '', true, 0, '']],
    ['tutorial_create_a_task', 3, ['left', 'event:tutorial.onProspectCategorize', true, 250, '']],
    ['tutorial_create_a_task', 9, ['right', 'event:', true, 0, '']],
    ['tutorial_prospecting', 1, ['right', '', false, 0, '']],
  ])('%s tells what step %i needs', (name, step, answers) => {
    expect(answersOf(new Tutorial({ name }), step)).toEqual(answers);
  });

  it('lets a part of a step say what completes it', () => {
    // Step 2 waits for an event by itself; the given part replaces that entirely.
    const target = new Tutorial({ name: 'tutorial_create_a_task' }).getStepCompleteTarget(2, 'save');
    expect(target).toMatchObject({ type: 'data-tour', dataTour: 'save', event: '' });
  });

  it('has a route only on a platform that it is for', () => {
    const urls = ['web', 'mobile', 'watch'].map(platform =>
      new Tutorial({ name: 'tutorial_create_content', platform }).getTutorialUrl(),
    );
    expect(urls).toEqual(['/app/content', '/app/content', null]);
  });
});
