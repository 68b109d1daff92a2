import { Directive, computed, inject, input, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Content } from '../../../classes/content/content';
import { ContentFolder } from '../../../classes/content/content-folder';
import { ContentCategoryType } from '../../../constants/content-types';
import { ContentService } from '../../../services/content/content.service';
import { ContentQuery } from '../../../store/queries/content.query';
import { MarloUserQuery } from '../../../store/queries/marlo-user.query';
import { follow } from '../../../utils/follow';
import { Outcome } from '../../../utils/outcome';
import { Saving } from '../../../utils/saving';
import { ContentKindBase } from './content-kind.base';
import { newestContent } from './newest-content';
import { TeamLibrary } from './team-library';

export enum TabType {
  DETAILS = 'details',
  SHARED_ON = 'shared_on',
  AVAILABLE_IN = 'available_in',
}

const SHARE_PLATFORMS = [
  { platform: 'messenger', label: 'messenger', icon: 'messenger' },
  { platform: 'instagram', label: 'instagram', icon: 'instagram' },
  { platform: 'whatsapp', label: 'whatsapp', icon: 'whatsapp' },
  { platform: 'linkedin', label: 'linkedin', icon: 'linkedin2' },
  { platform: 'kakaotalk', label: 'kakao_talk', icon: 'kakao-talk' },
  { platform: 'wechat', label: 'wechat', icon: 'wechat' },
  { platform: 'sms', label: 'sms', icon: 'messaged' },
  { platform: 'email', label: 'email', icon: 'email' },
  { platform: 'other', label: 'other', icon: 'share-with' },
] as const;

/** What the details of an item and its sheet of actions share: the user's rights, the counts, the team library. */
@Directive()
export abstract class ContentDetailsBaseComponent extends ContentKindBase {
  private readonly contentQuery = inject(ContentQuery);
  private readonly contentService = inject(ContentService);
  private readonly teamLibrary = inject(TeamLibrary);

  readonly content = input.required<Content>();
  /** The folder from which the item was opened. */
  readonly contentFolder = input<ContentFolder | null>();
  readonly canEdit = input(false);

  readonly onRemoveContentFromFolder = output<void>();

  protected readonly item = newestContent(this.content);
  private readonly saving = new Saving();

  readonly sharePlatforms = SHARE_PLATFORMS;
  readonly activeTab = signal(TabType.DETAILS);
  readonly marloUser = toSignal(inject(MarloUserQuery).getMarloUser$);
  readonly contentMetrics = follow(this.content, ({ id, content_type }) =>
    this.contentQuery.getContentMetricsForContentByID(id, content_type),
  );

  readonly isTeamContent = computed(() => this.isTeamCareContent() && this.isMyTeamContent() && !this.item().hidden);
  readonly canShareWithTeam = computed(() => this.isMyTeamContent() && !!this.marloUser()?.has_team_care_feature);
  readonly canDelete = computed(() => this.isMyTeamContent() && !this.isPersonalWebsite() && !this.isSolutionTool());
  /** Nothing is filed in the built-in folders, or in the parts of the firm's library. */
  readonly canDeleteFromCategory = computed(() => this.contentFolder()?.category_type === ContentCategoryType.User);
  readonly externalURL = computed(() => this.contentService.getExternalURL(this.item()));
  readonly contentHasLink = computed(() => !!this.externalURL());
  readonly isMedia = computed(() => !!this.item().getImageURL());

  abstract close(isEditing?: boolean, removeFromFolder?: boolean): void;
  abstract notifyShared(isShared: boolean): void;

  getShareCount(platform: string): number {
    return this.contentMetrics()?.getShareCount(platform) ?? 0;
  }

  getClickCount(platform: string): number {
    return this.contentMetrics()?.getClickCount(platform) ?? 0;
  }

  share(): void {
    this.changeTeamLibrary(() => this.teamLibrary.share(this.item()), true);
  }

  unShare(): void {
    this.changeTeamLibrary(() => this.teamLibrary.unShare(this.item()), false);
  }

  toggleTeamContent(): void {
    if (this.isTeamContent()) {
      this.unShare();
    } else {
      this.share();
    }
  }

  /** The card that opened the item takes it out. */
  removeContentFromFolder(): void {
    this.close(false, true);
    this.onRemoveContentFromFolder.emit();
  }

  /** The screen closes at once; the notice waits for the server. */
  private changeTeamLibrary(write: () => Promise<Outcome<unknown>>, isShared: boolean): void {
    this.saving.once(write, () => this.notifyShared(isShared));
    this.close(false);
  }
}
