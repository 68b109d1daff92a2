import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { TrendingUserWeek } from '../../classes/reports/trending-user-week';
import { Figure, getPercentage } from '../../utils/percentage';
import { MarloBaseService } from '../rest/marlo-base.service';
import { Page, loadEveryPage } from '../rest/paged-list';

/** How many rows the back end puts on a page. */
export const NUM_CONTACTS_IN_PAGINATED = 500;
/** How many pages are asked for at a time. */
export const NUM_CONTACTS_IN_LOAD_PAGINATED_GROUP = 15;

/** The weekly figures of the user and of each member of the team. */
@Injectable({ providedIn: 'root' })
export class TrendingUsersService extends MarloBaseService {
  readonly endPoints = {
    teamTrendingUsers: '/api/v1/{user_pk}/team_trending_users',
    teamTrendingUsersPaginated: '/api/v1/{user_pk}/team_trending_users_paginated',
    teamTrendingUsersPaginatedByPage: '/api/v1/{user_pk}/team_trending_users_paginated?page={pageNum}',
    teamTrendingUsersSinceDate: '/api/v1/{user_pk}/team_trending_users?since_date_timestamp={since_date_timestamp}',
  };

  listTeamTrendingUsers(user: MarloUser): Observable<TrendingUserWeek[]> {
    return this.http.get<TrendingUserWeek[]>(this.url(this.endPoints.teamTrendingUsers, { user_pk: user.pk }));
  }

  /** The changes come bare or as a page. */
  listTeamTrendingUsersSinceDate(
    user: MarloUser,
    sinceDate: string,
  ): Observable<TrendingUserWeek[] | Page<TrendingUserWeek>> {
    const values = { user_pk: user.pk, since_date_timestamp: sinceDate };
    return this.http.get<TrendingUserWeek[] | Page<TrendingUserWeek>>(
      this.url(this.endPoints.teamTrendingUsersSinceDate, values),
    );
  }

  listTeamTrendingUsersByPage(user: MarloUser, pageNum?: number): Observable<Page<TrendingUserWeek>> {
    const { teamTrendingUsersPaginated, teamTrendingUsersPaginatedByPage } = this.endPoints;
    const template = pageNum ? teamTrendingUsersPaginatedByPage : teamTrendingUsersPaginated;
    return this.http.get<Page<TrendingUserWeek>>(this.url(template, { user_pk: user.pk, pageNum }));
  }

  loadTeamTrendingUsersPaginated(user: MarloUser): Observable<TrendingUserWeek[]> {
    return loadEveryPage(
      pageNum => this.listTeamTrendingUsersByPage(user, pageNum),
      NUM_CONTACTS_IN_LOAD_PAGINATED_GROUP,
      NUM_CONTACTS_IN_PAGINATED,
    );
  }

  /** By how many percent the average order has changed; with nothing to compare, the average itself, as text. */
  averageOrderSize(
    currOrderTotal: Figure,
    currOrders: Figure,
    prevOrderTotal?: Figure,
    prevOrders?: Figure,
  ): number | string {
    const [current, previous] = [averageOf(currOrderTotal, currOrders), averageOf(prevOrderTotal, prevOrders)];
    return current && previous ? getPercentage(current, previous) : (current ?? 0);
  }
}

function averageOf(total: Figure, orders: Figure): string | undefined {
  return Number(total) && Number(orders) ? (Number(total) / Number(orders)).toFixed(2) : undefined;
}
