import { Injectable } from '@angular/core';
import { Observable, catchError, map } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { RecommendedCart } from '../../classes/orders/recommended-cart';
import { Values, recordsFrom } from '../../classes/record';
import { SharedCart, SharedCartActivity, SharedCartSignup } from '../../classes/orders/shared-cart';
import { ContentType } from '../../constants/content-types';
import { MarloBaseService, PathValues } from '../rest/marlo-base.service';
import { longCall } from '../rest/request-context';

export interface PreferredPlacement {
  /** Not always one of the sides that the app knows. */
  PlacementSide?: string;
  /** Of no use without its `SponsorId`. */
  PlacementMember?: { DisplayName?: string; SponsorId?: string } | null;
}

export interface SharedCartAnswer {
  /** Why the cart was not shared; empty when it was. */
  error_data: unknown[];
  shared_cart?: Values<SharedCart> | null;
}

export interface SponsorSearchAnswer {
  success: boolean;
  memberId?: string;
  displayName?: string;
}

/** The carts that the back office suggests, those that the user has shared, and who signed up through them. */
@Injectable({ providedIn: 'root' })
export class RecommendedCartsService extends MarloBaseService {
  readonly endPoints = {
    contentShared: '/api/v1/{user_pk}/shared-content',
    preferredPlacement: '/api/v1/{user_pk}/preferred-placement',
    recommendedCarts: '/api/v1/{user_pk}/recommended-carts',
    recommendedCartsSinceDate: '/api/v1/{user_pk}/recommended-carts?since_date_timestamp={since_date_timestamp}',
    refreshAllCarts: '/api/v1/{user_pk}/recommended-carts-refresh',
    refreshCart: '/api/v1/{user_pk}/recommended-cart-refresh/{cart_id}',
    refreshSharedCartSignup: '/api/v1/{user_pk}/shared-cart-signups-refresh/{signup_id}',
    refreshAllSharedCartSignups: '/api/v1/{user_pk}/shared-cart-signups-refresh',
    searchSponsor: '/api/v1/{user_pk}/downline-search',
    sharedCartActivity: '/api/v1/{user_pk}/shared-cart-events',
    sharedCartActivitySinceDate: '/api/v1/{user_pk}/shared-cart-events?since_date_timestamp={since_date_timestamp}',
    sharedCarts: '/api/v1/{user_pk}/shared-carts',
    sharedCartsUpdate: '/api/v1/{user_pk}/shared-carts/{cart_id}',
    sharedCartsSinceDate: '/api/v1/{user_pk}/shared-carts?since_date_timestamp={since_date_timestamp}',
    sharedCartSignups: '/api/v1/{user_pk}/shared-cart-signups',
    sharedCartSignupsSinceDate: '/api/v1/{user_pk}/shared-cart-signups?since_date_timestamp={since_date_timestamp}',
  };

  listRecommendedCarts(user: MarloUser): Observable<RecommendedCart[]> {
    return this.list(RecommendedCart, this.urlOf('recommendedCarts', user));
  }

  listRecommendedCartsSinceDate(user: MarloUser, sinceDate: string): Observable<RecommendedCart[]> {
    return this.list(
      RecommendedCart,
      this.urlOf('recommendedCartsSinceDate', user, { since_date_timestamp: sinceDate }),
    );
  }

  refreshAllRecommendedCarts(user: MarloUser): Observable<RecommendedCart[]> {
    return this.refresh<Values<RecommendedCart>[]>(this.urlOf('refreshAllCarts', user)).pipe(
      map(this.mapRecommendedCarts),
    );
  }

  /** Null when the back office no longer knows the cart. */
  refreshRecommendedCart(user: MarloUser, cartId: RecommendedCart['id']): Observable<RecommendedCart | null> {
    return this.refresh<Values<RecommendedCart>[]>(this.urlOf('refreshCart', user, { cart_id: cartId })).pipe(
      map(carts => this.mapRecommendedCarts(carts)[0] ?? null),
    );
  }

  listSharedCarts(user: MarloUser): Observable<SharedCart[]> {
    return this.list(SharedCart, this.urlOf('sharedCarts', user));
  }

  listSharedCartsSinceDate(user: MarloUser, sinceDate: string): Observable<SharedCart[]> {
    return this.list(SharedCart, this.urlOf('sharedCartsSinceDate', user, { since_date_timestamp: sinceDate }));
  }

  /** A refusal is no error: it comes as `error_data`. */
  shareRecommendedCart(user: MarloUser, sharedCart: SharedCart): Observable<SharedCartAnswer> {
    return this.postRepeatable<SharedCartAnswer>(this.urlOf('sharedCarts', user), sharedCart);
  }

  updateSharedCartContact(user: MarloUser, sharedCartId: string, contactId: string): Observable<true> {
    const url = this.urlOf('sharedCartsUpdate', user, { cart_id: sharedCartId });
    return this.patch(url, { id: sharedCartId, contact_id: contactId }).pipe(map(() => true));
  }

  listSharedCartSignups(user: MarloUser): Observable<SharedCartSignup[]> {
    return this.list(SharedCartSignup, this.urlOf('sharedCartSignups', user));
  }

  listSharedCartSignupsSinceDate(user: MarloUser, sinceDate: string): Observable<SharedCartSignup[]> {
    return this.list(
      SharedCartSignup,
      this.urlOf('sharedCartSignupsSinceDate', user, { since_date_timestamp: sinceDate }),
    );
  }

  refreshAllSharedCartSignups(user: MarloUser): Observable<SharedCartSignup[]> {
    return this.refresh<Values<SharedCartSignup>[]>(this.urlOf('refreshAllSharedCartSignups', user)).pipe(
      map(this.mapSharedCartSignups),
    );
  }

  refreshSharedCartSignup(user: MarloUser, signupId: string): Observable<SharedCartSignup> {
    return this.refresh<Values<SharedCartSignup>>(
      this.urlOf('refreshSharedCartSignup', user, { signup_id: signupId }),
    ).pipe(map(values => new SharedCartSignup(values)));
  }

  listSharedCartActivity(user: MarloUser): Observable<SharedCartActivity[]> {
    return this.list(SharedCartActivity, this.urlOf('sharedCartActivity', user));
  }

  listSharedCartActivitySinceDate(user: MarloUser, sinceDate: string): Observable<SharedCartActivity[]> {
    return this.list(
      SharedCartActivity,
      this.urlOf('sharedCartActivitySinceDate', user, { since_date_timestamp: sinceDate }),
    );
  }

  getPreferredPlacement(user: MarloUser): Observable<PreferredPlacement> {
    return this.http.get<PreferredPlacement>(this.urlOf('preferredPlacement', user)).pipe(catchError(this.handleError));
  }

  searchSponsor(user: MarloUser, searchText: string, fromSponsorId = ''): Observable<SponsorSearchAnswer> {
    return this.postRepeatable<SponsorSearchAnswer>(this.urlOf('searchSponsor', user), { searchText, fromSponsorId });
  }

  trackRecommendedCartShared(content: SharedCart, user: MarloUser, platform: string): Observable<SharedCart> {
    const share = { content_type: ContentType.SharedCartContent, shared_cart_content_id: content.id, platform };
    return this.postRepeatable<Values<SharedCart>>(this.urlOf('contentShared', user), share).pipe(
      map(values => new SharedCart(values)),
    );
  }

  readonly mapRecommendedCarts = (carts: Values<RecommendedCart>[]): RecommendedCart[] =>
    recordsFrom(RecommendedCart, carts);

  readonly mapSharedCartSignups = (signups: Values<SharedCartSignup>[]): SharedCartSignup[] =>
    recordsFrom(SharedCartSignup, signups);

  /** The back end asks the back office first, which takes its time. */
  private refresh<T>(url: string): Observable<T> {
    return this.http.get<T>(url, longCall()).pipe(catchError(this.handleError));
  }

  private urlOf(endPoint: keyof typeof this.endPoints, user: MarloUser, values?: PathValues): string {
    return this.url(this.endPoints[endPoint], { user_pk: user.pk, ...values });
  }
}
