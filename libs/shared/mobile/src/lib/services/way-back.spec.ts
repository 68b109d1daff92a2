/*
 * Builds a page and three modals in the DOM, each opened from a button of the one before, and
 * checks where goWayBack puts the focus once the question has closed. The task is removed before
 * the question, so its own buttons are no candidates and the way has to run on through what was
 * kept for the task. Both removals leave the focus on the body, which goWayBack needs before it
 * moves anything.
 */
import { findWayBack, goWayBack, keepWayBack } from './way-back';

describe('The way back from a modal', () => {
  const element = (id: string) => document.getElementById(id)!;
  const remove = (...ids: string[]) => ids.forEach(id => element(id).remove());
  const buttons = (ids: readonly string[]) => ids.map(id => `<button id="${id}"></button>`).join('');
  const open = (opener: string, ...ids: string[]) => {
    element(opener).focus();
    const way = findWayBack();
    const modal = document.createElement('ion-modal');
    modal.innerHTML = buttons(ids);
    document.body.append(modal);
    keepWayBack(modal, way);
    return modal;
  };
  let [list, task, question]: HTMLElement[] = [];

  beforeEach(() => {
    document.body.innerHTML = `<div class="ion-page">${buttons(['group'])}</div>`;
    list = open('group', 'first', 'second', 'third');
    task = open('second', 'complete', 'leave');
    question = open('complete', 'answer');
    // it makes way for the question
    task.remove();
    question.remove();
  });

  afterEach(() => (document.body.innerHTML = ''));

  it.each([
    ['the row that was tapped', [], 'second'],
    ['the next row where that one is done', ['second'], 'third'],
    ['the row before where it was the last', ['second', 'third'], 'first'],
  ])('leads to %s, also through a modal that has made way', (_, gone, expected) => {
    // The way kept for the question runs complete, leave, then second, third, first, group,
    // leaving out repeats. With second gone, third is the first place still connected.
    remove(...gone);
    goWayBack(question, list);
    expect(document.activeElement).toBe(element(expected));
  });

  it('leads to the page where all modals close together', () => {
    list.remove();
    goWayBack(question, null);
    expect(document.activeElement).toBe(element('group'));
  });

  it('leaves the focus where it is', () => {
    element('first').focus();
    goWayBack(question, list);
    expect(document.activeElement).toBe(element('first'));
  });
});
