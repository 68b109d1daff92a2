import { render } from '../../../../../../../src/testing/render';
import { MLMPickerComponent } from './mlm-picker.component';

describe('MLMPickerComponent', () => {
  it.each([
    ['ROSM', ['Rosmere'], []],
    ['Rosmere ', ['Rosmere'], []],
    ['osmere ', [], ['osmere']],
    ['  ', [], []],
    ['', [], []],
  ])('for "%s" lists %o and goes on with %o', (typed, listed, others) => {
    const { act, all, instance, texts } = render(MLMPickerComponent);
    const heard: string[] = [];
    instance.selectOtherMLM.subscribe(name => heard.push(name));
    act(() => {
      const field = all<HTMLInputElement>('input')[0];
      field.value = typed;
      field.dispatchEvent(new Event('input'));
    });
    all('primary-button button').forEach(button => button.click());
    expect([texts('.list-row__title'), heard]).toEqual([listed, others]);
  });
});
