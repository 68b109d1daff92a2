/*
 * Builds the checklist of tutorials from store data and opens what the user picks. Signals from
 * facades, queries and selectors feed one computed list, so a change to the contacts, tasks,
 * contents, invites or user has the tutorial service work it out again. The constructor asks for
 * the tutorials if none have arrived. A chosen tutorial opens in a modal of its own, while the
 * help articles go through the support chat.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Tutorial } from '@marlo/core/classes/onboarding/tutorial';
import { EventNames } from '@marlo/core/constants/event-names';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TutorialService } from '@marlo/core/services/onboarding/tutorial.service';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { TutorialsFacade } from '@marlo/core/store/facades/tutorials.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { ContentQuery } from '@marlo/core/store/queries/content.query';
import { selectAllContacts } from '@marlo/core/store/selectors/contacts.selectors';
import { selectAllDirectInvites } from '@marlo/core/store/selectors/invites.selectors';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { Store } from '@ngrx/store';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { PrimaryButtonComponent } from '../../common/primary-button/primary-button.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { ChecklistItemComponent } from '../checklist-item/checklist-item.component';
import { Support } from '../support';

/** The firm's tutorials as a checklist: each is ticked once the user has done what it teaches. */
@Component({
  selector: 'help-modal',
  imports: [
    ChecklistItemComponent,
    ModalLayoutComponent,
    PrimaryButtonComponent,
    TrackEventDirective,
    TranslationRootModule,
  ],
  templateUrl: './help-modal.component.html',
  styleUrl: './help-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HelpModalComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly store = inject(Store);
  private readonly support = inject(Support);
  private readonly tutorialService = inject(TutorialService);
  private readonly tutorialsFacade = inject(TutorialsFacade);
  private readonly userFacade = inject(UserFacade);

  /**
   * The empty initial list lets the constructor read a length and the computed list filter before
   * the stream has emitted.
   */
  private readonly helpTutorials = toSignal(this.tutorialsFacade.helpTutorials$('mobile'), { initialValue: [] });
  private readonly contacts = this.store.selectSignal(selectAllContacts);
  private readonly tasks = toSignal(inject(TasksFacade).allTasks$, { initialValue: [] });
  private readonly content = toSignal(inject(ContentQuery).selectContents$, { initialValue: [] });
  private readonly directInvites = this.store.selectSignal(selectAllDirectInvites);
  private readonly marloUser = toSignal(this.userFacade.marloUser$, { initialValue: null });

  protected readonly EventNames = EventNames;
  protected readonly mlm = toSignal(this.userFacade.marloUserMLM$);
  /**
   * Nothing passes the filter until the firm is known: with three tutorials in the store and no
   * mlm, the service is given an empty list. Once mlm arrives the list is computed again, and a
   * tutorial stays if getTutorial finds something for it at that firm.
   */
  protected readonly tutorials = computed(() => {
    const mlm = this.mlm();
    return this.tutorialService.getMobileSetupTutorials(
      this.helpTutorials().filter(tutorial => mlm && this.tutorialService.getTutorial(tutorial, mlm)),
      this.contacts(),
      this.tasks(),
      this.content(),
      this.directInvites(),
      this.marloUser(),
    );
  });

  constructor() {
    // straight after signing up, nobody has asked for them yet
    if (!this.helpTutorials().length) {
      // toSignal subscribes at once, so tutorials that the stream delivers on subscription are
      // already counted here and are not loaded again.
      this.tutorialsFacade.loadLatestTutorialsOrAll();
    }
  }

  /**
   * The title and id are passed beside the tutorial itself. The id is turned into text on the way,
   * so 7 becomes '7'.
   */
  goToTutorial(selectedTutorial: Tutorial): void {
    void this.modalService.open(
      () =>
        import('../articles-videos-modal/articles-videos-modal.component').then(m => m.ArticlesVideosModalComponent),
      { tutorial: selectedTutorial, title: selectedTutorial.title, tutorialID: String(selectedTutorial.id) },
    );
  }

  openHelpArticles(): void {
    // The chat object is supplied by show, so the help center is asked for only when that runs the
    // callback.
    void this.support.show(chat => chat.displayHelpCenter());
  }
}
