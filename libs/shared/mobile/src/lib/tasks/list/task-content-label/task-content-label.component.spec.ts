import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { ContactContent } from '@marlo/core/classes/contacts/contact-content';
import { Content } from '@marlo/core/classes/content/content';
import { RecommendedCart } from '@marlo/core/classes/orders/recommended-cart';
import { SharedCart } from '@marlo/core/classes/orders/shared-cart';
import { ContentType } from '@marlo/core/constants/content-types';
import { LoadAllContactContentsSuccess } from '@marlo/core/store/actions/contact-contents.actions';
import { LoadAllContentsSuccess } from '@marlo/core/store/actions/contents.actions';
import { LoadAllRecommendedCartsSuccess } from '@marlo/core/store/actions/recommended-carts.actions';
import { LoadAllSharedCartsSuccess } from '@marlo/core/store/actions/shared-carts.actions';
import { render } from '../../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../../src/testing/store';
import { TaskContentLabelComponent } from './task-content-label.component';

const LOADS = [
  new LoadAllContactContentsSuccess([
    new ContactContent({ id: 'both', partner_content_id: 1, user_content_id: 1 }),
    new ContactContent({ id: 'own', user_content_id: 1 }),
    new ContactContent({ id: 'cart', shared_cart_content_id: '5' }),
    new ContactContent({ id: 'deleted', user_content_id: 9 }),
  ]),
  new LoadAllContentsSuccess([
    new Content({ id: 1, content_type: ContentType.PartnerContent, name: 'Catalogue' }),
    new Content({ id: 1, content_type: ContentType.UserContent, name: 'My story' }),
  ]),
  new LoadAllSharedCartsSuccess([new SharedCart({ id: '5', recommended_cart_id: '6' })]),
  new LoadAllRecommendedCartsSuccess([new RecommendedCart({ id: '6', name: 'Starter cart' })]),
];

it('the content label names each share once its records are there, and never by the name before', () => {
  TestBed.configureTestingModule({ providers: [provideWholeStore([])] });
  const { act, all, set, texts } = render(TaskContentLabelComponent, { contactContentId: 'cart' });
  const shown = () => [texts('.content-name')[0], all('i')[0]?.classList[1]];
  expect(shown()).toEqual(['', undefined]);

  LOADS.forEach(load => act(() => TestBed.inject(Store).dispatch(load)));
  expect(shown()).toEqual(['Starter cart', 'icon-cart-outline']);

  for (const [contactContentId, ...expected] of [
    ['both', 'Catalogue', 'icon-content-outline'],
    ['own', 'My story', 'icon-content-outline'],
    ['deleted', '', 'icon-content-outline'],
    ['', undefined, undefined],
  ]) {
    set({ contactContentId });
    expect(shown()).toEqual(expected);
  }
});
