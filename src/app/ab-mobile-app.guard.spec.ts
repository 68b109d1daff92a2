import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ActivatedRouteSnapshot, Event, NavigationEnd, Router, RouterStateSnapshot } from '@angular/router';
import { AgreementsGuard } from '@marlo/core/guards/agreements.guard';
import { AuthenticatedGuard } from '@marlo/core/guards/authenticated.guard';
import { FeatureFlagsLoadedGuard } from '@marlo/core/guards/feature-flags-loaded.guard';
import { HydratedGuard } from '@marlo/core/guards/hydrated.guard';
import { MobileNotificationsGuard } from '@marlo/core/guards/mobile-notifications.guard';
import { MobileSurveyGuard } from '@marlo/core/guards/mobile-survey.guard';
import { MobileTutorialGuard } from '@marlo/core/guards/mobile-tutorial.guard';
import { PilotGateGuard } from '@marlo/core/guards/pilot-gate.guard';
import { MarloFacade } from '@marlo/core/store/facades/marlo.facade';
import { OpenModals } from '@marlo/shared/services/open-modals';
import { Actions } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { LoginSuccess } from '@marlo/core/store/actions/user.actions';
import { LanguageService } from '@marlo/core/services/locale/language.service';
import { BehaviorSubject, EMPTY, Observable, Subject, map, of, throwError, timer } from 'rxjs';
import { AbMobileAppGuard } from './ab-mobile-app.guard';

/**
 * The expected order. The stubs are provided from this list too, so a guard added to the chain
 * belongs here as well.
 */
const ORDER = [
  HydratedGuard,
  AuthenticatedGuard,
  FeatureFlagsLoadedGuard,
  PilotGateGuard,
  AgreementsGuard,
  MobileSurveyGuard,
  MobileTutorialGuard,
  MobileNotificationsGuard,
];

describe('AbMobileAppGuard', () => {
  let asked: string[];
  let answers: Record<string, Observable<boolean>>;
  let getInitialInformation: ReturnType<typeof vi.fn>;
  let guard: AbMobileAppGuard;
  const signIns = new Subject<Action>();
  const currentNavigation = signal<{ id: number } | null>({ id: 1 });
  const loading$ = new BehaviorSubject(false);
  const router = { currentNavigation, events: new Subject<Event>(), url: '/' };
  const start = () => guard.canActivate({} as ActivatedRouteSnapshot, {} as RouterStateSnapshot);

  beforeEach(() => {
    // Comes before the guard is created, so that its timers are fake from the start.
    vi.useFakeTimers();
    vi.spyOn(console, 'log').mockReturnValue();
    asked = [];
    answers = {};
    currentNavigation.set({ id: 1 });
    // A new subject for each test, so guards of earlier tests no longer hear the router's events.
    Object.assign(router, { events: new Subject(), url: '/' });
    getInitialInformation = vi.fn(() => asked.push('loads'));
    TestBed.configureTestingModule({
      providers: [
        { provide: Actions, useValue: new Actions(signIns) },
        { provide: LanguageService, useValue: { untilLoaded: () => Promise.resolve() } },
        { provide: MarloFacade, useValue: { getInitialInformation } },
        { provide: Router, useValue: router },
        { provide: Store, useValue: { select: () => loading$ } },
        ...ORDER.map(({ name }, index) => ({
          provide: ORDER[index],
          useValue: {
            guardName: name,
            // The name is noted at the call, so `asked` shows the order of asking, not of
            // answering.
            canActivate: () => {
              asked.push(name);
              return answers[name] ?? of(true);
            },
          },
        })),
      ],
    });
    guard = TestBed.inject(AbMobileAppGuard);
  });

  afterEach(() => vi.useRealTimers());

  it('asks the guards in their order, and starts the loads once somebody is signed in', async () => {
    expect(await start()).toBe(true);
    const [hydrated, authenticated, ...others] = ORDER.map(({ name }) => name);
    // The loads come after the second guard, and before the third is asked.
    expect(asked).toEqual([hydrated, authenticated, 'loads', ...others]);
    // A second start doesn't load again, but a start after another sign-in does: the count goes 1,
    // 1, 2.
    await start();
    expect(getInitialInformation).toHaveBeenCalledTimes(1);
    signIns.next(new LoginSuccess(new MarloUser()));
    await start();
    expect(getInitialInformation).toHaveBeenCalledTimes(2);
  });

  it.each([
    ['refuses', of(false)],
    ['ends without an answer', EMPTY],
  ])('stops at a guard that %s, and takes the loader off', async (_, answer) => {
    answers[PilotGateGuard.name] = answer;
    expect(await start()).toBe(false);
    // As the last name asked, it proves that the four guards after it were left alone.
    expect(asked.at(-1)).toBe(PilotGateGuard.name);
    // Goes well past the moment when the loader is due, so a timer still running would show up
    // here.
    vi.advanceTimersByTime(1000);
    expect(guard.loading()).toBe(false);
  });

  it('takes the loader off when a guard fails', async () => {
    answers[PilotGateGuard.name] = throwError(() => new Error('broken'));
    await expect(start()).rejects.toThrow('broken');
    vi.advanceTimersByTime(1000);
    expect(guard.loading()).toBe(false);
  });

  it('shows no loader after a warm start that was over before it was due', async () => {
    await start();
    guard.stopLoading();
    vi.advanceTimersByTime(1000);
    expect(guard.loading()).toBe(false);
  });

  // The last column counts how often the agreements guard is asked in total: 2 means the start and
  // one repeat.
  it.each([
    ['the tabs', '/app/daily', false, 2],
    ['a page that leads there', '/connect', false, 1],
    ['the tabs, with something open', '/app/daily', true, 1],
  ])('asks on %s once more when the start’s first answers are in, and never again', async (_, url, isOpen, times) => {
    const asks = () => asked.filter(name => name === AgreementsGuard.name).length;
    loading$.next(true);
    await start();
    currentNavigation.set(null);
    router.url = url;
    router.events.next(new NavigationEnd(1, url, url));
    await vi.advanceTimersByTimeAsync(10);
    // Arriving at the page isn't enough, since the store still reports loading.
    expect(asks()).toBe(1);

    TestBed.inject(OpenModals).isLoading.set(isOpen);
    // The second round proves the "never again": the loading ends once more, but the count stays.
    for (let refresh = 0; refresh < 2; refresh++) {
      loading$.next(false);
      await vi.advanceTimersByTimeAsync(10);
      expect(asks()).toBe(times);
      loading$.next(true);
    }
  });

  it('shows the loader where the page without a network would stay', async () => {
    await start();
    guard.stopLoading();
    router.url = '/no-network';
    await start();
    vi.advanceTimersByTime(1000);
    expect(guard.loading()).toBe(true);
  });

  it('leaves the user where a link has led in the meantime', async () => {
    answers[HydratedGuard.name] = timer(1000).pipe(map(() => true));
    const started = start();
    // Another navigation takes over while the first guard is still waiting. Its late true then
    // counts for nothing, and no further guard is asked.
    currentNavigation.set({ id: 2 });
    vi.advanceTimersByTime(1000);
    expect(await started).toBe(false);
    expect(asked).toEqual([HydratedGuard.name]);
    vi.advanceTimersByTime(1000);
    expect(guard.loading()).toBe(false);
  });

  it('shows the loader only for a start that takes a while', async () => {
    answers[HydratedGuard.name] = timer(1000).pipe(map(() => true));
    const started = start();
    // No loader after 290 ms, but one after 310 ms, so the two checks hold the delay between them.
    vi.advanceTimersByTime(290);
    expect(guard.loading()).toBe(false);
    vi.advanceTimersByTime(20);
    expect(guard.loading()).toBe(true);
    vi.advanceTimersByTime(1000);
    await started;
    guard.stopLoading();
    expect(guard.loading()).toBe(false);
  });
});
