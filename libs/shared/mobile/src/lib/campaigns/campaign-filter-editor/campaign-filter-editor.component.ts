import { ChangeDetectionStrategy, Component, computed, inject, input, model, signal, untracked } from '@angular/core';
import { Campaign } from '@marlo/core/classes/tasks/campaign';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import {
  distinctPlaces,
  getContactsGeoTags,
  getContactsSystemTags,
  getContactsUserTags,
  placeKey,
} from '@marlo/core/services/contacts/contact-tags';
import { getContactsLoaded } from '@marlo/core/store/selectors/contacts.selectors';
import { MarloTabComponent } from '@marlo/ui-kit/marlo-tab/marlo-tab.component';
import { MarloTabsComponent } from '@marlo/ui-kit/marlo-tabs/marlo-tabs.component';
import { Store } from '@ngrx/store';
import { CampaignAutoCompleterComponent } from '../campaign-autocompleter/campaign-autocompleter.component';
import { TabType } from './tab-type';

type TagList = Extract<keyof Campaign, `${string}tags_${string}`>;

/** The products, tags and places that a campaign's members must have, and must not have. */
@Component({
  selector: 'campaign-filter-editor',
  imports: [CampaignAutoCompleterComponent, MarloTabComponent, MarloTabsComponent, TranslationRootModule],
  templateUrl: './campaign-filter-editor.component.html',
  styles: `
    @use 'list-row';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CampaignFilterEditorComponent {
  private readonly areContactsLoaded = inject(Store).selectSignal(getContactsLoaded);

  readonly campaign = model.required<Campaign>();
  readonly contacts = input<readonly Contact[]>([]);

  protected readonly TabType = TabType;
  protected readonly activeTab = signal(TabType.HAVE);
  /** Rows don't come and go with a refresh; only the first load, if still under way, brings more. */
  protected readonly offered = computed(() => {
    this.areContactsLoaded();
    return untracked(() => setupTags(this.contacts(), this.campaign()));
  });

  readonly updatedSelectedIncludedProductTags = this.writerOf('partner_products_tags_include');
  readonly updatedSelectedIncludedGenericTags = this.writerOf('tags_include');
  readonly updateSelectedIncludedGeoTags = this.writerOf('geo_tags_include');
  readonly updatedSelectedExcludedProductTags = this.writerOf('partner_products_tags_exclude');
  readonly updatedSelectedExcludedGenericTags = this.writerOf('tags_exclude');
  readonly updateSelectedExcludedGeoTags = this.writerOf('geo_tags_exclude');

  changeType(tab: TabType): void {
    this.activeTab.set(tab);
  }

  private writerOf(list: TagList): (values: readonly string[]) => void {
    return values => this.campaign.update(campaign => new Campaign({ ...campaign, [list]: values }));
  }
}

function setupTags(contacts: readonly Contact[], { geo_tags_include, geo_tags_exclude }: Campaign) {
  // a city may bear the name of its region
  const places = distinctPlaces(getContactsGeoTags(contacts));
  const keys = places.map(placeKey);
  // as the campaign writes them, so that they can be taken out again
  const chosen = [...geo_tags_include, ...geo_tags_exclude].filter(place => keys.includes(placeKey(place)));
  return {
    partnerProductsTags: getContactsSystemTags(contacts).sort(),
    tags: getContactsUserTags(contacts).sort(),
    geoTags: [...new Set([...places, ...chosen])].sort(),
  };
}
