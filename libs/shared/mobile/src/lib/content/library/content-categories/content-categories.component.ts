import { ChangeDetectionStrategy, Component, computed, inject, viewChild } from '@angular/core';
import {
  ContentCategoriesBaseComponent,
  ContentViewModes,
} from '@marlo/core/components/content/library/content-categories.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloDisclaimerComponent } from '@marlo/ui-kit/marlo-disclaimer/marlo-disclaimer.component';
import { EmptyStateComponent } from '../../../common/empty-state/empty-state.component';
import { NoFilterResultsComponent } from '../../../common/no-filter-results/no-filter-results.component';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { openAddContent } from '../../editing/open-editing';
import { openFolderActions } from '../../editing/open-folder-actions';
import { ContentFolderListComponent } from '../content-folder-list/content-folder-list.component';
import { ContentListComponent } from '../content-list/content-list.component';
import { LibraryFrameComponent } from '../library-frame/library-frame.component';

/** The library by folders and categories. */
@Component({
  selector: 'content-categories',
  imports: [
    ContentFolderListComponent,
    ContentListComponent,
    EmptyStateComponent,
    LibraryFrameComponent,
    MarloDisclaimerComponent,
    NoFilterResultsComponent,
    TranslationRootModule,
  ],
  templateUrl: './content-categories.component.html',
  styleUrl: './content-categories.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentCategoriesComponent extends ContentCategoriesBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly frame = viewChild(LibraryFrameComponent);

  protected readonly viewChildSearchAutoComplete = computed(() => this.frame()?.searchBox());
  protected readonly ContentViewModes = ContentViewModes;
  /** Nothing is in it, whatever the chips say. */
  protected readonly isFolderEmpty = computed(() => !this.viewChildSearchAutoComplete()?.currentContent().length);

  addContent(): void {
    void openAddContent(this.modalService);
  }

  async openContentActionPanel(): Promise<void> {
    const isDeleted = await openFolderActions(this.modalService, this.userFolderView() ? this.selectedFolder()! : null);
    if (isDeleted) {
      this.backToAllFolders();
    }
  }
}
