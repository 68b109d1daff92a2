import { Subject } from 'rxjs';
import { holdUnderFinger } from './hold-under-finger';

describe('a list under a finger', () => {
  const source$ = new Subject<string>();
  let shown: string[];

  const touch = (name: string, touches: number, element: EventTarget = document) =>
    element.dispatchEvent(Object.assign(new Event(name, { bubbles: true }), { touches: { length: touches } }));

  beforeEach(() => {
    vi.useFakeTimers();
    shown = [];
    const subscription = source$.pipe(holdUnderFinger()).subscribe(value => shown.push(value));
    return () => {
      subscription.unsubscribe();
      vi.useRealTimers();
    };
  });

  it('stays as it is until the finger’s tap has arrived', () => {
    source$.next('before');
    touch('touchstart', 1);
    source$.next('refresh');
    touch('touchend', 0);
    expect(shown).toEqual(['before']);
    document.body.click();
    source$.next('answer to the tap');
    expect(shown).toEqual(['before', 'refresh', 'answer to the tap']);
  });

  it('changes also when what was touched has left the page', () => {
    const row = document.body.appendChild(document.createElement('button'));
    touch('touchstart', 1, row);
    source$.next('refresh');
    row.remove();
    touch('touchend', 0, row);
    vi.advanceTimersByTime(100);
    expect(shown).toEqual(['refresh']);
  });

  it('changes soon after a touch that was no tap, and only once all fingers are off', () => {
    touch('touchstart', 2);
    touch('touchend', 1);
    source$.next('refresh');
    vi.advanceTimersByTime(1000);
    expect(shown).toEqual([]);
    touch('touchcancel', 0);
    vi.advanceTimersByTime(100);
    expect(shown).toEqual(['refresh']);
  });
});
