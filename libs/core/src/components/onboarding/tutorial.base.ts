import { Directive, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { filter, switchMap, take, tap } from 'rxjs';
import { Task } from '../../classes/tasks/task';
import { Tutorial, TutorialEntry } from '../../classes/onboarding/tutorial';
import { DEMO_ID_PREFIX } from '../../constants/onboarding/demo-ids';
import { TaskType } from '../../constants/task-types';
import { PostTutorialAction, PostTutorialStepAction } from '../../constants/onboarding/tutorials';
import { OnboardingStep } from '../../constants/user-enums';
import { TutorialService } from '../../services/onboarding/tutorial.service';
import { IS_DEMO, fillDemo } from '../../store/demo-mode';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { OnboardingFacade } from '../../store/facades/onboarding.facade';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { TutorialsFacade } from '../../store/facades/tutorials.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { RestartService } from '../../store/restart.service';
import { SlicesService } from '../../store/slices/slices.service';
import { latestFirst, latestOf } from '../../utils/date-order';
import { dayjs } from '../../utils/dates';
import { Saving } from '../../utils/saving';
import { createDemoDay } from './demo-records';

/** Plays the first-run walkthroughs one after another, and keeps account of how far the user has come. */
@Directive()
export abstract class TutorialBaseComponent {
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly onboardingFacade = inject(OnboardingFacade);
  private readonly restartService = inject(RestartService);
  private readonly tasksFacade = inject(TasksFacade);
  private readonly tutorialsFacade = inject(TutorialsFacade);
  private readonly userFacade = inject(UserFacade);

  readonly experienceLevel = 'beginner';
  readonly tutorialList = inject(TutorialService).getOnboardingTutorialFlow(this.experienceLevel) ?? [];

  protected readonly mlm = toSignal(this.userFacade.marloUserMLM$);
  private readonly tutorials$ = this.tutorialsFacade.walkthroughTutorials$('mobile');
  private readonly tutorials = toSignal(this.tutorials$, { initialValue: [] });
  private readonly tutorialEntries = toSignal(this.tutorialsFacade.tutorialEntries$, { initialValue: [] });
  private readonly contacts = toSignal(this.contactsFacade.allContacts$, { initialValue: [] });

  readonly currentTutorial = signal<Tutorial | undefined>(undefined);
  readonly currentStepNum = signal(0);
  readonly isTutorialEnd = signal(false);
  readonly tutorialStepCount = computed(() => this.currentTutorial()?.tutorialsteps.length ?? 0);
  readonly currentTutorialStep = computed(() => this.currentTutorial()?.tutorialsteps.at(this.currentStepNum()));
  readonly nextTutorial = computed(() => this.getNextTutorial());
  private currentTutorialEntry?: TutorialEntry;

  private readonly starting = new Saving();
  /** The app is about to start anew. */
  protected readonly isLeaving = signal(false);
  protected readonly isBusy = computed(() => this.starting.busy() || this.isLeaving());
  protected readonly isInitialLoad = signal(true);

  constructor() {
    if (inject(IS_DEMO)) {
      inject(Store).dispatch(fillDemo(createDemoDay(new Date())));
      inject(SlicesService).loadLate();
      this.loadAndBegin();
    } else {
      this.restartAt('/tutorial');
    }
  }

  /** The newest run counts: one that a closed app left open stays open for ever. */
  goToIncompleteTutorial(): void {
    const entries = latestFirst(this.tutorialEntries(), ({ created }) => created ?? null);
    const hasEnded = (tutorial?: Tutorial) => {
      const newest = entries.find(entry => String(entry.tutorial_id) === String(tutorial?.id));
      return !!(newest?.date_complete || newest?.date_skipped);
    };
    this.startOrExit(this.tutorialList.map(name => this.named(name)).find(tutorial => !hasEnded(tutorial)));
  }

  selectTutorial(tutorial: Tutorial, entry: TutorialEntry): void {
    this.currentTutorial.set(tutorial);
    this.currentTutorialEntry = entry;
    this.currentStepNum.set(0);
    this.isTutorialEnd.set(false);
  }

  goToNextStep(): void {
    const tutorial = this.currentTutorial();
    const step = this.currentStepNum();
    if (!tutorial || !this.currentTutorialEntry) {
      return;
    }
    if (step + 1 < this.tutorialStepCount()) {
      this.currentStepNum.set(step + 1);
      void this.tutorialsFacade.completeStep(this.currentTutorialEntry.id, tutorial.tutorialsteps[step].id);
      this.postTutorialStepActions(tutorial, step);
    } else {
      this.stampEntry('date_complete');
      this.postTutorialActions(tutorial);
      this.isTutorialEnd.set(true);
    }
  }

  goToNextTutorial(): void {
    this.startOrExit(this.nextTutorial());
  }

  skipTutorial(): void {
    this.skipTutorialEntry();
    this.goToNextTutorial();
  }

  endTutorial(): void {
    this.skipTutorialEntry();
    this.exitTutorial();
  }

  skipTutorialEntry(): void {
    this.stampEntry('date_skipped');
  }

  /** The app itself must never run on the demo data. */
  exitTutorial(): void {
    if (!this.isLeaving()) {
      void this.onboardingFacade.saveOnboardingStep(OnboardingStep.FirstRun, true);
      this.restartAt('/app');
    }
  }

  private getNextTutorial(): Tutorial | undefined {
    return this.named(this.tutorialList[this.tutorialList.indexOf(this.currentTutorial()?.name ?? '') + 1]);
  }

  private postTutorialStepActions(tutorial: Tutorial, step: number): void {
    if (tutorial.getTutorialStepCompleteAction(step) === PostTutorialStepAction.RefreshContacts) {
      this.contactsFacade.loadLatestContactsOrAll();
    }
  }

  private postTutorialActions(tutorial: Tutorial): void {
    const contact = latestOf(this.contacts(), ({ created }) => created);
    if (contact && tutorial.getTutorialCompleteAction() === PostTutorialAction.CreateReachout) {
      void this.tasksFacade.addTask(
        new Task({
          // no back end will give it one
          id: `${DEMO_ID_PREFIX}reach-out`,
          task_type: TaskType.Reachout,
          contact_id: contact.id,
          date_assigned: new Date(),
          is_demo_data: contact.is_demo_data,
        }),
      );
    }
  }

  /** The entries decide where to begin. */
  private loadAndBegin(): void {
    this.userFacade.marloUser$
      .pipe(
        filter(Boolean),
        take(1),
        switchMap(() => {
          const tutorials = this.tutorialsFacade.loadLatestTutorialsOrAll();
          const entries = this.tutorialsFacade.loadLatestTutorialEntriesOrAll();
          void Promise.all([tutorials, entries]).then(() => this.isInitialLoad.set(false));
          return entries;
        }),
        switchMap(() => this.tutorials$),
        filter(tutorials => tutorials.length > 0),
        take(1),
        tap(() => this.isInitialLoad.set(false)),
        filter(() => !this.currentTutorial()),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.goToIncompleteTutorial());
  }

  private startOrExit(tutorial: Tutorial | undefined): void {
    if (!tutorial) {
      this.exitTutorial();
    } else if (!this.isLeaving()) {
      this.starting.run(
        () => this.tutorialsFacade.startTutorial(tutorial.id),
        entry => this.selectTutorial(tutorial, entry),
      );
    }
  }

  private stampEntry(field: 'date_complete' | 'date_skipped'): void {
    if (this.currentTutorialEntry) {
      this.currentTutorialEntry = new TutorialEntry({ ...this.currentTutorialEntry, [field]: dayjs().format() });
      void this.tutorialsFacade.updateTutorial(this.currentTutorialEntry);
    }
  }

  private restartAt(path: string): void {
    this.isLeaving.set(true);
    void this.restartService.restartAt(path);
  }

  private named(name: string | undefined): Tutorial | undefined {
    return this.tutorials().find(tutorial => tutorial.name === name);
  }
}
