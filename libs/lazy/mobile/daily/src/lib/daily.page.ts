import {
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  EventEmitter,
  OnDestroy,
  OnInit,
  computed,
  inject,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonContent, ViewWillEnter, ViewWillLeave } from '@ionic/angular/standalone';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { contactsTarget, tasksTarget } from '@marlo/core/store/demo-mode';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { TasksQuery } from '@marlo/core/store/queries/tasks.query';
import { HeaderComponent } from '@marlo/shared/common/header/header.component';
import { MenuButtonComponent } from '@marlo/shared/common/menu-button/menu-button.component';
import { DailyContainerComponent } from '@marlo/shared/daily/daily-container/daily-container.component';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { Subscription } from 'rxjs';

/** The daily tab: the daily list, or for a user with learning tasks the choice between the two. */
@Component({
  selector: 'daily-page',
  imports: [DailyContainerComponent, HeaderComponent, IonContent, MenuButtonComponent, TranslationRootModule],
  template: `
    <header [title]="'daily' | transloco"></header>
    <ion-content>
      @if (learningTasks$().length) {
        <div class="screen">
          <menu-button
            icon="icon-learn"
            [text]="mlm$()?.learningName ?? 'learning.name' | transloco"
            [subtext]="'daily.progress_count' | transloco: learningProgress()"
            (click)="openLearning()"
          />
          <menu-button icon="icon-daily-outline" [text]="'daily' | transloco" (click)="openDaily()" />
        </div>
      } @else {
        <daily-container />
      }
    </ion-content>
  `,
  styles: `
    @use 'screen';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page' },
})
export class DailyPage implements OnInit, OnDestroy, ViewWillEnter, ViewWillLeave {
  private readonly router = inject(Router);
  private readonly document = inject(DOCUMENT);
  private readonly modalService = inject(MarloModalService);

  protected readonly learningTasks$ = toSignal(inject(TasksQuery).getLearningTasksForUser(), { initialValue: [] });
  protected readonly learningProgress = computed(() => ({
    completed: this.learningTasks$().filter(task => task.completed).length,
    all: this.learningTasks$().length,
  }));
  protected readonly mlm$ = toSignal(inject(UserFacade).marloUserMLM$);

  /** A learning task asks for the daily list by this. */
  readonly goToDaily = new EventEmitter<void>();
  private listener?: Subscription;

  ngOnInit(): void {
    // after the tutorial, only a new start brings the user's own records back
    const isDemo = tasksTarget === 'mockTasks' || contactsTarget === 'mockContacts';
    if (isDemo && this.router.url === '/app/daily') {
      this.document.location.reload();
    }
  }

  ionViewWillEnter(): void {
    this.listener?.unsubscribe();
    this.listener = this.goToDaily.subscribe(() => this.openDaily(() => this.modalService.dismissAll()));
  }

  ionViewWillLeave(): void {
    this.listener?.unsubscribe();
  }

  ngOnDestroy(): void {
    this.ionViewWillLeave();
  }

  openLearning(): void {
    void this.modalService.open(
      () =>
        import('@marlo/shared/onboarding/learning-tasks-modal/learning-tasks-modal.component').then(
          m => m.LearningTasksModalComponent,
        ),
      { openDaily: this.goToDaily },
    );
  }

  openDaily(closeFirst?: () => void): void {
    void this.modalService.open(
      () =>
        import('@marlo/shared/daily/daily-tasks-modal/daily-tasks-modal.component').then(
          m => m.DailyTasksModalComponent,
        ),
      {},
      { closeFirst },
    );
  }
}
