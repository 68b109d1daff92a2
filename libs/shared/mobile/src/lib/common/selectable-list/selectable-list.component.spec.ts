import { TestBed } from '@angular/core/testing';
import { render } from '../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { SelectableListComponent } from './selectable-list.component';

const records = (ids: string) => [...ids].map(id => ({ id }));

it('"Select all" tells how many of those on show are selected, after a tap on it too', () => {
  TestBed.configureTestingModule({ providers: [provideWholeStore([])] });
  const { all, set } = render(SelectableListComponent, { multiSelect: true, items: records('abc'), selected: [] });
  const [box] = all<HTMLInputElement>('marlo-checkbox input');
  const look = (items: string, selected: string) => {
    set({ items: records(items), selected: records(selected) });
    return box.indeterminate ? 'some' : box.checked ? 'all' : 'none';
  };
  box.click();
  expect(look('abc', 'abc')).toBe('all');
  expect(look('', '')).toBe('none');
  expect(look('abc', 'ab')).toBe('some');
  // a search hides those who are selected
  expect(look('c', 'ab')).toBe('none');
  expect(look('', 'ab')).toBe('none');
  expect(look('ab', 'ab')).toBe('all');
});
