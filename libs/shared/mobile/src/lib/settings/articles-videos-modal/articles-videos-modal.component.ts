/*
 * Lays out a tutorial's steps as cards, each with a heading and a view-read-see that gets the ids
 * of the step's video, article and tour. The opener hands over the tutorial, the title and the id;
 * the app's name comes from the store and is filled into the title and the headings.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Tutorial } from '@marlo/core/classes/onboarding/tutorial';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { ViewReadSeeComponent } from '../view-read-see/view-read-see.component';

/** The steps of one help tutorial. */
@Component({
  selector: 'articles-videos-modal',
  imports: [ModalLayoutComponent, TranslationRootModule, ViewReadSeeComponent],
  template: `
    @if (tutorial(); as tutorial) {
      @let appName = mlm()?.appName ?? 'marlo' | transloco;
      <modal-layout [text]="title() | transloco: { appName }">
        <div class="screen">
          @for (step of tutorial.tutorialsteps; track $index) {
            <section class="card">
              <h2 class="card__title">{{ step.title | transloco: { appName } }}</h2>
              <view-read-see
                [videoID]="step.video_id"
                [articleUrl]="step.article_url"
                [articleID]="step.article_id"
                [tourId]="step.tour_id"
                [tutorialID]="tutorialID()"
              />
            </section>
          }
        </div>
      </modal-layout>
    }
  `,
  styles: `
    @use 'card';
    @use 'screen';

    .screen,
    .card {
      gap: var(--space-3);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ArticlesVideosModalComponent {
  /**
   * Without it nothing is rendered, not even the modal's layout.
   */
  readonly tutorial = input<Tutorial>();
  /** A translation key. */
  readonly title = input<string>();
  /**
   * Handed on to each step as it is; it doesn't choose which tutorial is shown.
   */
  readonly tutorialID = input<string>();

  /**
   * While this is undefined, or has no appName, the key 'marlo' is translated instead.
   */
  protected readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
}
