import { Signal, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Contact } from '../../classes/contacts/contact';
import { Content } from '../../classes/content/content';
import { Task } from '../../classes/tasks/task';
import { ReservedContentNames } from '../../constants/content-types';
import { SORVANE_WHITELABEL } from '../../constants/firms/white-labeled-mlms';
import { ContentService } from '../../services/content/content.service';
import { LanguageService } from '../../services/locale/language.service';
import { ContentFacade } from '../../store/facades/content.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { ContentQuery } from '../../store/queries/content.query';

/** What the user could share on a task. */
export class TaskSuggestions {
  private readonly contentService = inject(ContentService);
  private readonly languageService = inject(LanguageService);
  private readonly marloUser = toSignal(inject(UserFacade).marloUser$);
  private readonly content = toSignal(inject(ContentQuery).getSortedNonHiddenContent(), { initialValue: [] });
  private readonly userContent = toSignal(inject(ContentFacade).userContent$, { initialValue: [] });
  private readonly mlm = computed(() => this.marloUser()?.getPartnerMLM());

  readonly suggestedContent = computed(() =>
    this.contentService.getSuggestedContent(
      this.content(),
      this.task().task_type,
      [...this.productTags()],
      this.mlm()?.groupedOrdersTaskTypes,
      this.languageService.getLanguageFromLocale(this.marloUser()?.locale),
      this.contact()?.country,
    ),
  );
  readonly hasRecommendedCarts = computed(
    () => !!(this.mlm()?.hasRecommendedCarts || this.marloUser()?.has_recommended_cart_feature),
  );
  readonly hasSolutionTool = computed(() => this.mlm() === SORVANE_WHITELABEL);
  readonly solutionToolContent = computed(() => this.reserved(ReservedContentNames.SolutionTool));
  readonly personalWebsiteContent = computed(() => this.reserved(ReservedContentNames.PersonalWebsite));

  constructor(
    private readonly task: Signal<Task>,
    private readonly contact: Signal<Contact | undefined>,
    private readonly productTags: Signal<ReadonlySet<string>>,
  ) {}

  private reserved(name: ReservedContentNames): Content | undefined {
    return this.hasSolutionTool() ? this.userContent().find(content => content.name === name) : undefined;
  }
}
