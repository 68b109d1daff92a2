/*
 * Checks on three nested routes that a lookup climbs past missing and empty values.
 */
import { ActivatedRouteSnapshot } from '@angular/router';
import { MarloRouterService } from './marlo-router.service';

describe('MarloRouterService', () => {
  it('takes data from the nearest route that has any', () => {
    const root = { data: { title: 'Home', step: 0 }, parent: null };
    const page = { data: { title: 'Contacts' }, parent: root };
    // The empty title here counts as none, so the page's is read, while the root's step 0 is
    // answered because nothing lies above it.
    const tab = { data: { title: '', step: 2 }, parent: page };
    const read = (route: object, key: string) =>
      new MarloRouterService().getRouteData(route as ActivatedRouteSnapshot, key);
    expect([read(tab, 'title'), read(tab, 'step'), read(page, 'step')]).toEqual(['Contacts', 2, 0]);
  });
});
