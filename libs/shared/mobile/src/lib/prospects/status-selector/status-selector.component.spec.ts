import { render } from '../../../../../../../src/testing/render';
import { StatusSelectorComponent } from './status-selector.component';

describe('the prospect status selector', () => {
  it('reports what the back end calls each status, and nothing while it is disabled', () => {
    const { all, instance, set, texts } = render(StatusSelectorComponent, { consultantLabel: 'Wine guide' });
    const heard: string[] = [];
    instance.onSelect.subscribe(status => heard.push(status));
    all('button').forEach(button => button.click());
    set({ disabled: true });
    all('button').forEach(button => button.click());
    expect(heard).toEqual([
      'on_the_fence',
      'theres_a_chance',
      'on_fire',
      'potential_consultant',
      'normal',
      'not_interested',
    ]);
    expect(texts('button')[3]).toBe('Potential wine guide');
  });
});
