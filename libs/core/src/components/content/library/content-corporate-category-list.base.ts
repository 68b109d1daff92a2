/*
 * Derives the corporate subcategories of the folder given as input. The signed-in user leads to
 * the firm, the folder leads to its contents, and the computed list combines the two through
 * ContentFolderService, using the order and defaults held by the firm. It recomputes when any of
 * these change. The two outputs are left for subclasses to emit.
 */
import { Directive, computed, inject, input, output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { filter } from 'rxjs';
import { ContentFolder } from '../../../classes/content/content-folder';
import { ContentFolderService } from '../../../services/content/content-folder.service';
import { ContentSubCategory } from '../../../services/content/content-sub-categories';
import { ContentFoldersFacade } from '../../../store/facades/content-folders.facade';
import { UserFacade } from '../../../store/facades/user.facade';
import { follow } from '../../../utils/follow';

/** Divides the firm's folder into its categories, in the firm's order. */
@Directive()
export abstract class ContentCorporateCategoryListBaseComponent {
  private readonly contentFoldersFacade = inject(ContentFoldersFacade);
  private readonly contentFolderService = inject(ContentFolderService);
  /**
   * Empty emissions are dropped, so the signal is undefined until the first user arrives and
   * afterwards keeps the last one.
   */
  private readonly marloUser = toSignal(inject(UserFacade).marloUser$.pipe(filter(user => !!user)));

  readonly folder = input.required<ContentFolder>();
  readonly onSelectSubCategory = output<ContentSubCategory>();
  /** For a list that also leads to the whole folder. */
  readonly onSelectCategory = output<ContentFolder>();

  private readonly mlm = computed(() => this.marloUser()?.getPartnerMLM());
  private readonly contents = follow(this.folder, folder => this.contentFoldersFacade.getFolderContent(folder));

  /**
   * Stays empty until the firm is known. If the firm arrives before the contents, the service is
   * asked with an empty list first and again once they are there.
   */
  readonly corporateContentCategories = computed(() => {
    const mlm = this.mlm();
    return mlm
      ? this.contentFolderService.getCorporateSubCategories(
          this.contents() ?? [],
          mlm.corporateContentSubCategoryOrder,
          mlm.corporateContentSubCategoryDefaults,
        )
      : [];
  });
}
