import { ChangeDetectionStrategy, Component, OnInit, input, model, signal } from '@angular/core';
import { Campaign } from '@marlo/core/classes/campaign';
import { Contact } from '@marlo/core/classes/contact';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import {
  getContactsGeoTags,
  getContactsSystemTags,
  getContactsUserTags,
} from '@marlo/core/services/contacts/contact-tags';
import { MarloTabComponent } from '@marlo/ui-kit/marlo-tab/marlo-tab.component';
import { MarloTabsComponent } from '@marlo/ui-kit/marlo-tabs/marlo-tabs.component';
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
export class CampaignFilterEditorComponent implements OnInit {
  readonly campaign = model.required<Campaign>();
  /** Read once: rows don't come and go under the user's finger. */
  readonly contacts = input<readonly Contact[]>([]);

  protected readonly TabType = TabType;
  protected readonly activeTab = signal(TabType.HAVE);
  protected partnerProductsTags: string[] = [];
  protected tags: string[] = [];
  protected geoTags: string[] = [];

  readonly updatedSelectedIncludedProductTags = this.writerOf('partner_products_tags_include');
  readonly updatedSelectedIncludedGenericTags = this.writerOf('tags_include');
  readonly updateSelectedIncludedGeoTags = this.writerOf('geo_tags_include');
  readonly updatedSelectedExcludedProductTags = this.writerOf('partner_products_tags_exclude');
  readonly updatedSelectedExcludedGenericTags = this.writerOf('tags_exclude');
  readonly updateSelectedExcludedGeoTags = this.writerOf('geo_tags_exclude');

  ngOnInit(): void {
    this.setupTags();
  }

  changeType(tab: TabType): void {
    this.activeTab.set(tab);
  }

  private setupTags(): void {
    this.partnerProductsTags = getContactsSystemTags(this.contacts()).sort();
    this.tags = getContactsUserTags(this.contacts()).sort();
    // a city may bear the name of its region
    this.geoTags = [...new Set(getContactsGeoTags(this.contacts()))].sort();
  }

  private writerOf(list: TagList): (values: readonly string[]) => void {
    return values => this.campaign.update(campaign => new Campaign({ ...campaign, [list]: values }));
  }
}
