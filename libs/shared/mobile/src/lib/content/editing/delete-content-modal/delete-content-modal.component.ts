/*
 * Asks for confirmation and then deletes a library item, along with its source where there is one.
 * The source is looked up from the content input ahead of the tap, so that it is at hand when the
 * requests go out. deleteContent checks whether the item may go, sendDeletions chooses the
 * requests by user and type, and success and failure meet again in end, which shows a notice and
 * closes the modal.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { translate } from '@jsverse/transloco';
import { Content } from '@marlo/core/classes/content/content';
import { ContentType } from '@marlo/core/constants/content-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContentFacade } from '@marlo/core/store/facades/content.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { follow } from '@marlo/core/utils/follow';
import { Outcome, allOutcomes } from '@marlo/core/utils/outcome';
import { Saving } from '@marlo/core/utils/saving';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { ToastService } from '../../../common/toast/toast.service';
import { MarloModalService } from '../../../services/marlo-modal.service';

/** The users of this app look after the firm's library instead of their own. */
const FIRM_EDITORS_APP = 'qe';

/** Deletes an own item; a team item takes the item that it was made from along. */
@Component({
  selector: 'delete-content-modal',
  imports: [ModalLayoutComponent, TranslationRootModule],
  template: `
    <modal-layout
      actionButtonType="danger"
      [title]="(isTeamContent() ? 'delete_team_content' : 'delete_content') | transloco"
      [text]="(loading() ? 'deleting' : 'delete') | transloco"
      [busy]="loading()"
      (callback)="deleteContent()"
    >
      @let prompt = isTeamContent() ? 'delete-team-content-modal.prompt' : 'delete-content-modal.prompt';
      <div class="screen">
        <p class="screen__lead">{{ prompt | transloco: { name: content().name } }}</p>
      </div>
    </modal-layout>
  `,
  styles: `
    @use 'screen';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DeleteContentModalComponent {
  private readonly contentFacade = inject(ContentFacade);
  private readonly destroyRef = inject(DestroyRef);
  private readonly modalService = inject(MarloModalService);
  private readonly toastService = inject(ToastService);

  readonly content = input.required<Content>();

  /**
   * Guards against a second tap: calling deleteContent twice in a row sends one set of requests.
   */
  private readonly saving = new Saving();
  /**
   * Undefined until the store emits, and isFirmEditor is false for as long.
   */
  private readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  private readonly isFirmEditor = computed(() => this.mlm()?.appName === FIRM_EDITORS_APP);
  /**
   * A team item names its origin by user_content_id, so the lookup asks for that id among the own
   * items. With no such item in the store, the source stays empty and just the team item is
   * deleted.
   */
  private readonly source = follow(this.content, ({ user_content_id }) =>
    this.contentFacade.getContentByContentID$(user_content_id, ContentType.UserContent),
  );

  readonly loading = this.saving.busy;
  readonly isTeamContent = computed(() => this.content().content_type === ContentType.TeamContent);

  /**
   * For anyone but a firm editor, an item that is neither a team item nor an own one starts
   * nothing: no request, no notice, and the modal stays open.
   */
  deleteContent(): void {
    if (this.isFirmEditor() || this.isTeamContent() || this.content().content_type === ContentType.UserContent) {
      this.saving.once(
        () => this.sendDeletions(),
        () => this.deleteContentSuccess(),
        () => this.deleteContentError(),
      );
    }
  }

  /** An own item that stays behind comes up in the library in place of its copy, and can be deleted there. */
  private sendDeletions(): Promise<Outcome<unknown>> {
    const { contentFacade } = this;
    const content = this.content();
    // Comes before the check of the type, because a firm editor's deletion goes this way for team
    // items as well.
    if (this.isFirmEditor()) {
      return contentFacade.deletePartnerContent(content);
    }
    if (!this.isTeamContent()) {
      return contentFacade.deleteContent(content);
    }
    const source = this.source();
    // Both requests start without waiting for each other, and one refusal makes the whole a
    // failure. A team item made from own item 5 sends two requests if 5 is in the store, and one
    // if it isn't.
    return allOutcomes([
      contentFacade.deleteTeamContent(content),
      ...(source ? [contentFacade.deleteContent(source)] : []),
    ]);
  }

  private deleteContentSuccess(): void {
    this.end('content_deleted');
  }

  /**
   * Covers a partial failure too, where one of the two items is already gone. The modal closes
   * here just as after a success.
   */
  private deleteContentError(): void {
    this.end('global.error.generic');
  }

  /** Who has closed the modal meanwhile stays where they are by now. */
  private end(noticeKey: string): void {
    // Comes before the check below, so the outcome is told even to someone who has closed the
    // modal.
    this.toastService.show(translate(noticeKey));
    if (!this.destroyRef.destroyed) {
      this.modalService.dismissUntil('content-modal');
    }
  }
}
