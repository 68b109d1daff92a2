import { Directive, computed, inject, input, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { filter } from 'rxjs';
import { ContentFolder } from '../../../classes/content/content-folder';
import { ContentCategorySystemFolder } from '../../../constants/content-types';
import { ContentFoldersFacade } from '../../../store/facades/content-folders.facade';
import { ContentFacade } from '../../../store/facades/content.facade';
import { UserFacade } from '../../../store/facades/user.facade';
import { follow } from '../../../utils/follow';

/** The last of them is the tile that opens the folder. */
export const MAX_TILES_DISPLAYED = 4;

/** A glimpse of one folder: what was sent last, then what is newest. */
@Directive()
export abstract class ContentStandardCategoryListBaseComponent {
  private readonly contentFoldersFacade = inject(ContentFoldersFacade);
  private readonly contentFacade = inject(ContentFacade);

  readonly folder = input.required<ContentFolder>();
  readonly onSelectCategory = output<ContentFolder>();
  readonly onAddNewContent = output<void>();

  readonly marloUser = toSignal(inject(UserFacade).marloUser$.pipe(filter(user => !!user)));
  readonly folderContents = follow(this.folder, folder => this.contentFoldersFacade.getFolderContent(folder));
  private readonly ranked = follow(this.folderContents, contents =>
    this.contentFacade.mostRecentlyShared$(contents ?? [], MAX_TILES_DISPLAYED),
  );
  readonly sortedContents = computed(() => this.ranked() ?? []);
  readonly viewAllImageError = signal(false);

  /** The user has no content of their own yet. */
  protected readonly invitesToAdd = computed(
    () => !this.sortedContents().length && this.folder().name === ContentCategorySystemFolder.MyContent,
  );

  viewAll(): void {
    if (this.invitesToAdd()) {
      this.onAddNewContent.emit();
    } else {
      this.onSelectCategory.emit(this.folder());
    }
  }
}
