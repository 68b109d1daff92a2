import { ChangeDetectionStrategy, Component, DestroyRef, OnInit, computed, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { filter, take } from 'rxjs';
import { Content } from '@marlo/core/classes/content/content';
import { sharableContents } from '@marlo/core/components/sharing/sharable-contents';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { selectEntitiesContact } from '@marlo/core/store/selectors/contacts.selectors';
import { follow } from '@marlo/core/utils/follow';
import { MarloButtonNewComponent } from '@marlo/ui-kit/marlo-button-new/marlo-button-new.component';
import { EmptyStateComponent } from '../../../common/empty-state/empty-state.component';
import { LoaderComponent } from '../../../common/loader/loader.component';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { ModalSectionHeaderComponent } from '../../../common/modal-section-header/modal-section-header.component';
import { closeWithRecord } from '../../../services/close-with-record';
import { OwnModal } from '../../../services/own-modal';
import { openAddContent } from '../../editing/open-editing';
import { ContentChoiceListComponent } from '../content-choice-list/content-choice-list.component';
import { MessageEditorComponent } from '../message-editor/message-editor.component';
import { ShareContentScreenBase } from '../share-content-screen.base';
import { SharePreviewComponent } from '../share-preview/share-preview.component';

/** Picks an item of the library for one contact, and shows its message before it goes out. */
@Component({
  selector: 'share-content-modal',
  imports: [
    ContentChoiceListComponent,
    EmptyStateComponent,
    LoaderComponent,
    MarloButtonNewComponent,
    MessageEditorComponent,
    ModalLayoutComponent,
    ModalSectionHeaderComponent,
    SharePreviewComponent,
    TranslationRootModule,
  ],
  providers: [OwnModal],
  templateUrl: './share-content-modal.component.html',
  styles: `
    @use 'screen';

    loader {
      margin-block: auto;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ShareContentModalComponent extends ShareContentScreenBase implements OnInit {
  private readonly destroyRef = inject(DestroyRef);

  readonly contactID = input.required<string>();
  /** The task on whose behalf the user shares. */
  readonly taskID = input<string>();
  /** Is chosen from the start. */
  readonly content = input<Content>();

  /** A deleted one stays while the screen closes. */
  private readonly storedContact = follow(this.contactID, id => this.tasksQuery.getContact(id).pipe(filter(Boolean)));
  protected readonly recipient = computed(() => this.storedContact() ?? this.contact());
  protected readonly task = follow(this.taskID, id => this.tasksQuery.getTask(id));
  protected readonly contents = sharableContents({ favouritesFirst: true });
  protected readonly isChoosing = computed(() => !this.share.isPreparing() && !this.selectedContactContent());

  constructor() {
    super();
    const ownModal = inject(OwnModal);
    closeWithRecord(selectEntitiesContact, this.storedContact, () => ownModal.dismiss());
  }

  ngOnInit(): void {
    this.tasksQuery
      .getContact(this.contactID())
      .pipe(filter(Boolean), take(1), takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.choose(this.content()));

    this.contentFacade.clearLastAddedContent();
    this.contentFacade.getLastContentAdded$
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(added => this.choose(added));
  }

  openAddContentModal(): void {
    void openAddContent(this.modalService);
  }

  /** Neither a second tap nor an upload that ends late replaces the message on the screen. */
  protected choose(content: Content | null | undefined): void {
    if (content && this.isChoosing()) {
      this.selectContent(content);
    }
  }
}
