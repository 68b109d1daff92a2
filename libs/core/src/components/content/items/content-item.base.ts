import { DestroyRef, Directive, computed, inject, input, linkedSignal, output } from '@angular/core';
import { Store } from '@ngrx/store';
import { of } from 'rxjs';
import { Content } from '../../../classes/content/content';
import { ContentFolder } from '../../../classes/content/content-folder';
import { MarloUser } from '../../../classes/user/marlo-user';
import { RecommendedCart } from '../../../classes/orders/recommended-cart';
import { ContentCategoryType } from '../../../constants/content-types';
import { contentIcon } from '../../../services/content/content-icon';
import { errorNotice } from '../../../store/error-notice';
import { ContentFoldersFacade } from '../../../store/facades/content-folders.facade';
import { ContentFacade } from '../../../store/facades/content.facade';
import { CountryFacade } from '../../../store/facades/countries.facade';
import { ContentQuery } from '../../../store/queries/content.query';
import { selectAllContentFolderItems } from '../../../store/selectors/content-folder-items.selectors';
import { follow } from '../../../utils/follow';
import { allOutcomes } from '../../../utils/outcome';
import { Saving } from '../../../utils/saving';
import { ContentKindBase } from './content-kind.base';
import { filingsOf } from './filings';

/** One card of the library. A long list hands the same card one item after another: nothing of the last may stay. */
@Directive()
export abstract class ContentItemBaseComponent extends ContentKindBase {
  protected readonly contentFacade = inject(ContentFacade);
  protected readonly destroyRef = inject(DestroyRef);
  private readonly contentFoldersFacade = inject(ContentFoldersFacade);
  private readonly contentQuery = inject(ContentQuery);
  private readonly countryFacade = inject(CountryFacade);
  private readonly store = inject(Store);

  readonly marloUser = input<MarloUser | null>();
  readonly content = input.required<Content>();
  /** The folder in whose list the card stands. */
  readonly currentFolder = input<ContentFolder | null>();
  readonly fullWidthCard = input(false);
  readonly isFeatured = input(false);

  readonly contentRemovedFromFolder = output<ContentFolder>();

  protected readonly item = this.content;
  protected readonly key = computed(() => this.content().key);
  private readonly folderItems = this.store.selectSignal(selectAllContentFolderItems);
  private readonly favouriting = this.savingPerItem();
  private readonly removing = this.savingPerItem();
  private readonly metrics = follow(this.key, () =>
    this.contentQuery.getContentMetricsForContentByID(this.content().id, this.content().content_type),
  );
  private readonly cartCountry = follow(
    () => this.content().recommendedCartCountry(),
    name => (name ? this.countryFacade.getCountryByName$(name) : of(undefined)),
  );

  /** The card shows its further actions. */
  readonly cardActive = linkedSignal({ source: this.key, computation: () => false });
  readonly mlm = computed(() => this.marloUser()?.getPartnerMLM());
  readonly isEditable = this.isMyTeamContent;
  readonly isFavourite = computed(() => this.content().isFavourite());
  readonly isFavouriting = computed(() => this.favouriting().busy());
  readonly isUserFolder = computed(() => this.currentFolder()?.category_type === ContentCategoryType.User);
  readonly shareCount = computed(() => this.metrics()?.total_shares ?? this.content().total_shares ?? 0);
  /** Nobody counts those of a cart: what is sent is a copy of it. */
  protected readonly hasShareCount = computed(
    () => !this.mlm()?.disableShareCountOnContentItem && !this.isRecommendedCart(),
  );
  readonly cartIsoCountryCode = computed(() => this.cartCountry()?.country_code ?? '');
  readonly shareToLinkLabel = computed(() => this.mlm()?.shareToLinkLabel || 'share');

  /** Where a firm has its own page for sharing: that of the user's country, else the one for all. */
  readonly externalShareToLink = computed(() => {
    const links = this.mlm()?.shareToLinks ?? [];
    const code = this.marloUser()?.getUserIsoCountryCode()?.toLowerCase();
    const ofCountry = links.find(({ countryCode }) => countryCode && countryCode.toLowerCase() === code);
    return (ofCountry ?? links.find(({ countryCode }) => !countryCode))?.link;
  });

  getContentIcon(): string {
    return contentIcon(this.content());
  }

  contentHasErrors(): boolean {
    return Object.keys((this.content() as RecommendedCart).error_data ?? {}).length > 0;
  }

  favouriteContent(): void {
    this.favouriting().run(() => this.contentFacade.favouriteContent(this.content(), !this.isFavourite()));
  }

  /** The item stays in the library and in its other folders. */
  removeFromFolder(content: Content, folder: ContentFolder | null | undefined): void {
    const filings = filingsOf(content, this.folderItems()).filter(({ folder_id }) => folder_id === folder?.id);
    if (folder?.category_type === ContentCategoryType.User && filings.length) {
      this.removing().run(
        () => allOutcomes(filings.map(filing => this.contentFoldersFacade.deleteContentFromFolder(filing))),
        () => this.destroyRef.destroyed || this.contentRemovedFromFolder.emit(folder),
        () => this.notifyOfFailure(),
      );
    }
  }

  protected notifyOfFailure(): void {
    this.store.dispatch(errorNotice());
  }

  protected savingPerItem() {
    return linkedSignal({ source: this.key, computation: () => new Saving() });
  }
}
