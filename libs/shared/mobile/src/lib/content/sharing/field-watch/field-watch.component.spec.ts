import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject, of } from 'rxjs';
import { ComplianceResult, FieldWatchService } from '@marlo/core/services/content/field-watch.service';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { render } from '../../../../../../../../src/testing/render';
import { FieldWatchComponent } from './field-watch.component';

function watch() {
  const checks = new Map<string, Subject<ComplianceResult>>();
  const validateText = vi.fn((text: string) => checks.set(text, new Subject()).get(text));
  TestBed.configureTestingModule({
    providers: [
      { provide: FieldWatchService, useValue: { validateText } },
      { provide: UserFacade, useValue: { marloUser$: of({ pk: 1 }) } },
    ],
  });
  vi.useFakeTimers();
  const { set, act, texts } = render(FieldWatchComponent);
  return {
    checks,
    validateText,
    type(text: string, pause = 1000) {
      set({ text });
      act(() => vi.advanceTimersByTime(pause));
    },
    label: () => (set({}), texts('span')[0]),
  };
}

afterEach(() => vi.useRealTimers());

describe('the compliance check', () => {
  it('asks once a pause, and not for an empty or an unchanged text', () => {
    const { type, validateText } = watch();
    type('a', 999);
    type('ab');
    type('abc', 500);
    type('ab');
    type('');
    expect(validateText.mock.calls.map(([text]) => text)).toEqual(['ab']);
  });

  it("shows the newest text's verdict, whichever answer comes last", () => {
    const { type, checks, label } = watch();
    type('harmless');
    type('it cures');
    expect(label()).toBe('Checking compliance');
    checks.get('it cures')!.next({ has_violation: true });
    checks.get('harmless')!.next({ has_violation: false });
    expect(label()).toBe('Not compliant');
  });

  it('gives no verdict after a failed check, and goes on watching', () => {
    const { type, checks, label } = watch();
    const reported = vi.spyOn(TestBed.inject(ErrorHandler), 'handleError').mockReturnValue();
    type('one');
    checks.get('one')!.error('offline');
    expect([label(), reported.mock.calls]).toEqual(["Couldn't be checked", [['offline']]]);
    type('two');
    checks.get('two')!.next({ has_violation: false });
    expect(label()).toBe('Compliant');
  });
});
