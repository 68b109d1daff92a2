import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { VIDEO_HOST_URL } from '@marlo/core/constants/outside-services';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { TutorialService } from '@marlo/core/services/onboarding/tutorial.service';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { Support } from '../support';

/** The video and the article of a tutorial's step. Reading the article marks the whole tutorial as seen. */
@Component({
  selector: 'view-read-see',
  imports: [TranslationRootModule],
  template: `
    @if (videoID(); as id) {
      <button type="button" (click)="playVideo(id)">
        <i class="icon-play" aria-hidden="true"></i>
        {{ 'play_video' | transloco }}
      </button>
    }
    @if (articleUrl()) {
      <button type="button" (click)="goToArticle()">
        <i class="icon-learn" aria-hidden="true"></i>
        {{ 'view_article' | transloco }}
      </button>
    }
  `,
  styleUrl: './view-read-see.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ViewReadSeeComponent {
  private readonly openLinksService = inject(OpenLinksService);
  private readonly support = inject(Support);
  private readonly tutorialService = inject(TutorialService);
  private readonly userFacade = inject(UserFacade);
  private readonly videoHost = inject(VIDEO_HOST_URL);

  readonly videoID = input<string>();
  /** Only tells that there is an article: the support chat shows it by its id. */
  readonly articleUrl = input<string>();
  readonly articleID = input<string>();
  /** Tours belong to the web app. */
  readonly tourId = input<string>();
  readonly tutorialID = input<string>();

  private readonly marloUser = toSignal(this.userFacade.marloUser$);

  playVideo(id: string): void {
    void this.openLinksService.openLink(`${this.videoHost}/embed/medias/${encodeURIComponent(id)}`);
  }

  async goToArticle(): Promise<void> {
    const tutorialID = this.tutorialID();
    const isOpen = await this.support.show(chat => chat.displayArticle(this.articleID() ?? ''));
    const user = this.marloUser();
    if (isOpen && user && tutorialID) {
      void this.userFacade.updateUser(this.tutorialService.saveSeenTutorial(user, tutorialID));
    }
  }
}
