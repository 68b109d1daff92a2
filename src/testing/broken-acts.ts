/*
 * Checks that an act of the user ends the same way when it is broken off and repeated. An
 * undisturbed run counts the writes, and then each write is broken in each of three ways on a
 * fresh stage and the act is played again. A stage pairs a model server, which outlives restarts,
 * with an app in TestBed, which does not. The caller must have Vitest's fake timers on, as the
 * stage moves the clock by itself.
 */
import { HttpBackend } from '@angular/common/http';
import { EnvironmentProviders, Provider } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { Values } from '@marlo/core/classes/record';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { CampaignsEffect } from '@marlo/core/store/effects/campaigns.effects';
import { ContactsEffect } from '@marlo/core/store/effects/contacts.effects';
import { TasksEffect } from '@marlo/core/store/effects/tasks.effects';
import { FULL_LOAD_DELAY_MS } from '@marlo/core/store/loads/catch-up-loads';
import { CustomListsFacade } from '@marlo/core/store/facades/custom-lists.facade';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { firstSlices } from '@marlo/core/store/slices/first-slices';
import { reducersOf } from '@marlo/core/store/slices/slices.service';
import { withStoredPart } from '@marlo/core/store/storage/persisted-state';
import { StorageSyncActions, pickSavedState } from '@marlo/core/store/storage/storage-sync';
import { Store, provideStore } from '@ngrx/store';
import { provideEffects } from '@ngrx/effects';
import { loadEnglishTexts } from './english-texts';
import { ModelServer } from './model-server';

/** What becomes of an act at one of its writes. */
const BREAKS = [
  'the write is refused',
  'the app is closed before it arrives',
  'the app is closed before the answer',
] as const;
type Break = (typeof BREAKS)[number];

const KEYS = ['tasks', 'contacts', 'campaigns'];
const slices = firstSlices.filter(({ key }) => ['user', ...KEYS].includes(key ?? ''));
/**
 * Paths such as contacts.f for a stored field f. The user is left out because start() signs in
 * anew each time; the other slices must declare stored, or this module fails on loading.
 */
const storedKeys = slices.flatMap(({ key, stored }) => (key === 'user' ? [] : stored!.fields.map(f => `${key}.${f}`)));

export interface Act {
  user?: Values<MarloUser>;
  /** What its screens need besides the store. */
  providers?: (Provider | EnvironmentProviders)[];
  /** Fills the back end. */
  given: (server: ModelServer) => void;
  /** What the user does, and does again after a break. */
  run: () => unknown;
  /** What is to be the same in the end. */
  outcome: (server: ModelServer) => unknown;
  /**
   * If null or left out, the outcome of the undisturbed run takes its place.
   */
  expected?: unknown;
}

/** An act once through, and once broken off at each of its writes and then repeated: all are to end the same way. */
export async function expectToSurviveBreaks(act: Act): Promise<void> {
  const whole = new Stage(act);
  // For an act with 2 writes this makes 1 + 2 × 3 = 7 stages: one played once and six played
  // twice.
  const writes = await whole.play();
  const expected = act.expected ?? act.outcome(whole.server);
  expect(act.outcome(whole.server)).toEqual(expected);
  // Without a write the loops below would not run, and the test would pass having broken nothing.
  expect(writes, 'writes of the act').toBeGreaterThan(0);
  for (let write = 1; write <= writes; write++) {
    for (const how of BREAKS) {
      const stage = new Stage(act);
      await stage.play({ write, how });
      await stage.play();
      expect(act.outcome(stage.server), `at write ${write}, ${how}`).toEqual(expected);
    }
  }
}

/**
 * One back end with the app that talks to it. The server is filled once, in the constructor, so
 * what it has taken in before a break is still there for the repeat.
 */
class Stage {
  readonly server = new ModelServer();
  private hasStarted = false;

  constructor(private readonly act: Act) {
    act.given(this.server);
  }

  /** Yields how many writes were sent. */
  async play(end?: { write: number; how: Break }): Promise<number> {
    // A second play goes on with the app as the first one left it.
    if (!this.hasStarted) {
      this.start({});
    }
    // Settles the loads of the start first. end is not passed on, so writes sent here are neither
    // counted nor broken.
    await this.answerAll();
    this.act.run();
    return this.answerAll(end);
  }

  /**
   * Builds a new app over the same server. Emptying calls drops the requests of the closed app.
   * The saved state goes in before the user, and both before the loads, which thus start from what
   * was stored.
   */
  private start(stored: object): void {
    this.hasStarted = true;
    this.server.calls = [];
    TestBed.resetTestingModule().configureTestingModule({
      providers: [
        { provide: HttpBackend, useValue: this.server },
        provideStore(reducersOf(slices.map(slice => ({ ...slice, reducer: withStoredPart(slice) })))),
        provideEffects(TasksEffect, ContactsEffect, CampaignsEffect),
        this.act.providers ?? [],
      ],
    });
    loadEnglishTexts();
    const store = TestBed.inject(Store);
    store.dispatch({ type: StorageSyncActions.HYDRATED, payload: stored });
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 7, ...this.act.user })));
    TestBed.inject(TasksFacade).loadLatestTasksOrAll();
    TestBed.inject(ContactsFacade).loadLatestContactsOrAll();
    TestBed.inject(CustomListsFacade).loadLatestCampaignsOrAll();
  }

  /** In the order in which they were sent, until the app asks for nothing more. */
  private async answerAll(end?: { write: number; how: Break }): Promise<number> {
    let writes = 0;
    for (;;) {
      // Lets pending effects run, so that the requests they send are in the list before it is
      // read.
      TestBed.tick();
      // With calls waiting, only timers already due are run. With none, the clock jumps by the
      // delay of the full load, so a load still held back is sent before the list counts as empty.
      await vi.advanceTimersByTimeAsync(this.server.calls.length ? 0 : FULL_LOAD_DELAY_MS);
      const [call] = this.server.calls;
      if (!call) {
        return writes;
      }
      // Without end this merely counts. With end.write at 2, the first write is delivered and the
      // second is broken; the count goes on after a restart, so a play breaks only once.
      if (call.request.method !== 'GET' && ++writes === end?.write) {
        if (end.how === 'the write is refused') {
          this.server.serve(call, 'refused');
        } else {
          // Here the server takes the write in and the app never hears of it; closed before it
          // arrives, the server does not see it either.
          if (end.how === 'the app is closed before the answer') {
            this.server.serve(call);
          }
          this.restart();
          // Skips the delivery below, as the app that sent the call is gone.
          continue;
        }
      }
      this.server.deliver(call);
    }
  }

  private restart(): void {
    // Read before start(), which resets TestBed and with it the store.
    const state = TestBed.inject(Store).selectSignal(all => all as Record<string, unknown>)();
    // Keeps only the stored fields. The trip through JSON leaves what a real storage would: dates
    // become strings, undefined fields vanish and class instances turn into plain objects.
    this.start(JSON.parse(JSON.stringify(pickSavedState(state, storedKeys))) as object);
  }
}
