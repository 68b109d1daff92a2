/*
 * Steps through time with fake timers to check when the text area tells its text, which text it
 * tells, and what happens to a change still waiting when the component goes.
 */
import { TestBed } from '@angular/core/testing';
import { MarloTextAreaComponent } from './marlo-textarea.component';

describe('MarloTextAreaComponent', () => {
  // Must come before the component is created, as its first text starts a timer at once.
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  function open() {
    const area = TestBed.createComponent(MarloTextAreaComponent);
    const texts: string[] = [];
    area.componentInstance.textChange.subscribe(text => texts.push(text));
    area.componentRef.setInput('text', 'Hi');
    area.detectChanges();
    const box = area.nativeElement.querySelector('textarea') as HTMLTextAreaElement;
    const type = (text: string) => {
      box.value = text;
      box.dispatchEvent(new Event('input'));
    };
    return { area, box, texts, type };
  }

  // The changes come at 300 and 400 ms. The first is told at 600 and already reads the newer text;
  // the second, at 700, tells the same text again.
  it('tells its first text, and each change 300 ms later with the text of that time', () => {
    const { texts, type } = open();
    vi.advanceTimersByTime(299);
    expect(texts).toEqual([]);
    vi.advanceTimersByTime(1);
    type('Hi A');
    vi.advanceTimersByTime(100);
    type('Hi An');
    vi.advanceTimersByTime(200);
    expect(texts).toEqual(['Hi', 'Hi An']);
    vi.advanceTimersByTime(100);
    expect(texts).toEqual(['Hi', 'Hi An', 'Hi An']);
  });

  it('keeps what was typed when its first text changes, and tells nothing once it is gone', () => {
    const { area, box, texts, type } = open();
    vi.advanceTimersByTime(300);
    type('Hello');
    area.componentRef.setInput('text', 'Bye');
    area.detectChanges();
    expect(box.value).toBe('Hello');
    // The change to Hello is still waiting at this point and must be dropped.
    area.destroy();
    vi.advanceTimersByTime(300);
    expect(texts).toEqual(['Hi']);
  });
});
