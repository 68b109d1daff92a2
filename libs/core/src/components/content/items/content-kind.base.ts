import { Directive, Signal, computed } from '@angular/core';
import { Content } from '../../../classes/content/content';
import { MarloUser } from '../../../classes/user/marlo-user';
import { ContentType, ReservedContentNames } from '../../../constants/content-types';
import { EventNames } from '../../../constants/event-names';

/** What kind of item a card or a modal shows. */
@Directive()
export abstract class ContentKindBase {
  protected abstract readonly item: Signal<Content>;
  abstract readonly marloUser: Signal<MarloUser | null | undefined>;

  protected readonly EventNames = EventNames;

  readonly isUserContent = computed(() => this.item().content_type === ContentType.UserContent);
  readonly isPartnerContent = computed(() => this.item().content_type === ContentType.PartnerContent);
  readonly isTeamCareContent = computed(() => this.item().content_type === ContentType.TeamContent);
  readonly isRecommendedCart = computed(() => this.item().content_type === ContentType.RecommendedCartContent);
  /** Every own item, and the team items that the user shares. */
  readonly isMyTeamContent = computed(() => this.item().isMyContent(this.marloUser()));
  readonly isSolutionTool = computed(() => this.item().name === ReservedContentNames.SolutionTool);
  readonly isPersonalWebsite = computed(() => this.item().name === ReservedContentNames.PersonalWebsite);
}
