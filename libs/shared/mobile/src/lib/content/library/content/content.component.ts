import { ChangeDetectionStrategy, Component, computed, inject, viewChild } from '@angular/core';
import { ContentBaseComponent } from '@marlo/core/components/content/library/content.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloDisclaimerComponent } from '@marlo/ui-kit/marlo-disclaimer/marlo-disclaimer.component';
import { MarloTabComponent } from '@marlo/ui-kit/marlo-tab/marlo-tab.component';
import { MarloTabsComponent } from '@marlo/ui-kit/marlo-tabs/marlo-tabs.component';
import { NoFilterResultsComponent } from '../../../common/no-filter-results/no-filter-results.component';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { openAddContent } from '../../editing/open-editing';
import { ContentListComponent } from '../content-list/content-list.component';
import { LibraryFrameComponent } from '../library-frame/library-frame.component';

/** Everything that the user can share, in one list. */
@Component({
  selector: 'content',
  imports: [
    ContentListComponent,
    LibraryFrameComponent,
    MarloDisclaimerComponent,
    MarloTabComponent,
    MarloTabsComponent,
    NoFilterResultsComponent,
    TranslationRootModule,
  ],
  templateUrl: './content.component.html',
  styleUrl: './content.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentComponent extends ContentBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly frame = viewChild(LibraryFrameComponent);

  protected readonly viewChildSearchAutoComplete = computed(() => this.frame()?.searchBox());

  addContent(): void {
    void openAddContent(this.modalService);
  }

  async openSortModal(): Promise<void> {
    const sort = await this.modalService.open(
      () => import('../marlo-sort-modal/marlo-sort-modal.component').then(m => m.SortModalComponent),
      { sortOptions: this.sortOptions(), activeSort: this.activeSort() },
      { cssClass: 'mini-pad-modal', answersEarly: true },
    );
    if (sort) {
      this.handleActiveSortChange(sort);
    }
  }
}
