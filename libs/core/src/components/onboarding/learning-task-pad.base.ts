import { Directive, inject, input } from '@angular/core';
import { MarloUser } from '../../classes/user/marlo-user';
import { Task } from '../../classes/tasks/task';
import { LearningActions } from '../../constants/onboarding/learning-actions';
import { OUTSIDE_SERVICES } from '../../constants/outside-services';
import { LanguageService } from '../../services/locale/language.service';
import { OpenLinksService } from '../../services/navigation/open-links.service';
import { TasksService } from '../../services/tasks/tasks.service';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { selectEntitiesTask } from '../../store/selectors/tasks.selectors';
import { newestRecord } from '../common/newest-record';

/** One learning task: its links, and whether it is done. The store takes a refused change back, with a notice. */
@Directive()
export abstract class LearningTaskPadBaseComponent {
  private readonly languageService = inject(LanguageService);
  private readonly openLinksService = inject(OpenLinksService);
  private readonly tasksFacade = inject(TasksFacade);
  private readonly tasksService = inject(TasksService);
  private readonly helpArticlesUrl = inject(OUTSIDE_SERVICES).HELP_ARTICLES_URL;

  readonly task = input.required<Task>();
  readonly marloUser = input.required<MarloUser>();

  protected readonly currentTask = newestRecord(selectEntitiesTask, this.task);

  protected abstract showHelpArticle(id: string): void;
  protected abstract close(): void;

  openVideo(): void {
    this.viewURL(this.currentTask().video_url);
  }

  openPDF(): void {
    this.viewURL(this.currentTask().pdf_url);
  }

  openExternalURL(): void {
    this.viewURL(this.currentTask().external_url);
  }

  viewURL(urlString = ''): void {
    const url = this.languageService.selectURLByLanguageCode(urlString, this.marloUser());
    if (this.helpArticlesUrl && url.includes(this.helpArticlesUrl)) {
      this.showHelpArticle(url.replace(this.helpArticlesUrl, '').split('-')[0]);
    } else if (url) {
      void this.openLinksService.openLink(url);
    }
  }

  completeTask(): void {
    void this.tasksFacade.updateTask(this.tasksService.completeTask(this.currentTask()));
    this.close();
  }

  unCompleteTask(): void {
    void this.tasksFacade.updateTask(this.tasksService.unCompleteTask(this.currentTask()));
  }

  getLearningActionIcon(learningActionName: string): string {
    return LearningActions[learningActionName]?.icon ?? '';
  }

  getTrackingEventLabel(taskName?: string | null): string {
    return taskName?.slice(taskName.lastIndexOf('.') + 1) ?? '';
  }
}
