import { DestroyRef, Directive, OnInit, computed, inject, input } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { filter, switchMap, take } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { TrendingUsersMetric } from '../../constants/reports/trending-users-metric';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { TrendingUsersFacade } from '../../store/facades/trending-users.facade';

/** The team's newest week against the one four weeks before. */
@Directive()
export abstract class PerformanceStatsBaseComponent implements OnInit {
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly destroyRef = inject(DestroyRef);
  private readonly trendingUsersFacade = inject(TrendingUsersFacade);

  /** Changes nothing: the figures are always those of the user's whole team. */
  readonly contact = input<Contact>();

  private readonly months = toSignal(this.trendingUsersFacade.getTeamPerformance$);
  readonly prevMonth = computed(() => this.months()?.[0].series.at(-1));
  readonly currentMonth = computed(() => this.months()?.[1].series.at(-1));

  ngOnInit(): void {
    // until the contacts are in, every team looks empty
    this.contactsFacade.contactsLoaded$
      .pipe(
        filter(Boolean),
        switchMap(() => this.contactsFacade.teamMembers$),
        take(1),
        filter(members => !members.length),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(() => this.trendingUsersFacade.setSelectedGraphType(TrendingUsersMetric.PPI));
  }
}
