/*
 * Checks the modal frame through its rendered buttons and the events it sends. Each test starts
 * with `show`, which attaches the listeners asked for, replaces the dismissal of the modal with a
 * log entry and then sets the inputs. Events and dismissals share one list, so their order can be
 * checked too.
 */
import { TestBed } from '@angular/core/testing';
import { render } from '../../../../../../../src/testing/render';
import { OwnModal } from '../../services/own-modal';
import { SharedMobileModule } from '../../shared-mobile.module';
import { ModalColourTheme } from './modal-colour-theme';
import { ModalLayoutComponent } from './modal-layout.component';

type Output = 'callback' | 'cancelledCallback' | 'closedCallback';

function show(inputs: Record<string, unknown>, outputs: Output[] = []) {
  TestBed.configureTestingModule({ imports: [SharedMobileModule] });
  const view = render(ModalLayoutComponent);
  const heard: string[] = [];
  // Attached before the inputs are set, because the frame looks at whether `callback` is observed
  // when it renders its buttons.
  outputs.forEach(name => view.instance[name].subscribe(() => heard.push(name)));
  // `OwnModal` is provided by the component itself, so the instance to spy on comes from the
  // component's injector, not from the root one.
  vi.spyOn(view.fixture.debugElement.injector.get(OwnModal), 'dismiss').mockImplementation(() =>
    heard.push('dismissed'),
  );
  // The row's inputs come last so that they can override the defaults, as `text: ''` does.
  view.set({ text: 'Save', cancelText: 'Skip', ...inputs });
  return { ...view, heard };
}

describe('ModalLayoutComponent', () => {
  const both: Output[] = ['callback', 'cancelledCallback'];

  // Without a listener for `callback`, "Save" is a mere label; with one, it is a button and the
  // label is gone.
  it.each<[Record<string, unknown>, Output[], string[], string?]>([
    [{}, [], ['Close'], 'Save'],
    [{}, ['cancelledCallback'], ['Close'], 'Save'],
    [{}, ['callback'], ['Save', 'Close']],
    [{ tooltipText: 'Why' }, both, ['Save', 'Skip', 'Close']],
    [{ text: '' }, both, ['Skip', 'Close']],
    [{ showButton: false, showCloseButton: false }, both, [], 'Save'],
    [{ showFooter: false }, both, []],
  ])('with %o and listeners of %o has the buttons %o', (inputs, outputs, buttons, label) => {
    const { buttonNames, element } = show(inputs, outputs);
    expect(buttonNames()).toEqual(buttons);
    // Without a label `?.` gives undefined, which matches the rows that leave out their fourth
    // value.
    expect(element.querySelector('.component__label')?.textContent).toBe(label);
  });

  it('closes by its close control alone', () => {
    const { tap, heard } = show({}, [...both, 'closedCallback']);
    ['Save', 'Skip', 'Close'].forEach(tap);
    // Three taps give four entries: only the close control dismisses, and it does so before
    // `closedCallback` is sent.
    expect(heard).toEqual(['callback', 'cancelledCallback', 'dismissed', 'closedCallback']);
  });

  it.each(['disabled', 'busy'])('takes no tap while %s', state => {
    const { tap, heard } = show({ [state]: true, cancelDisabled: true }, both);
    ['Save', 'Skip'].forEach(tap);
    expect(heard).toEqual([]);
  });

  it('switches to the completed tasks only when there are some, and always back', () => {
    const { tap, set, instance } = show({ showCompletedTasksToggle: true, completedTasksData: { completedTasks: [] } });
    const flips: boolean[] = [];
    instance.showCompleted.subscribe(value => flips.push(value));
    // With no completed tasks this tap must leave no trace in `flips`.
    tap('Completed 0');
    set({ completedTasksData: { completedTasks: [{}, {}, {}], tasks: [] } });
    tap('Completed 3');
    tap('Open 0');
    expect(flips).toEqual([true, false]);
  });

  it('follows its theme while it is open', () => {
    const { set, element } = show({});
    const modifiers = (theme: ModalColourTheme) => {
      set({ theme });
      return [...element.querySelector('section')!.classList].filter(name => name !== 'component');
    };
    expect(modifiers(ModalColourTheme.AddContact)).toEqual(['component--add-contact']);
    // The underscores go first, giving `recommendedcartsactivity`; then `recommendedcarts` is cut
    // to `recommendedcart`.
    expect(modifiers(ModalColourTheme.RecommendedCartsActivity)).toEqual(['component--recommendedcartactivity']);
    expect(modifiers(ModalColourTheme.ChangePassword)).toEqual([]);
  });
});
