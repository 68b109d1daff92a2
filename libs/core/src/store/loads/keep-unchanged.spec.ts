/*
 * Checks by identity, not just by content, which records `keepUnchanged` takes from the slice. The
 * 1201 loaded records exceed its limit of 500, so they are compared in turns.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { firstValueFrom, of } from 'rxjs';
import { keepUnchanged } from './keep-unchanged';

it('a long list keeps the own records that have not changed, and takes the changed and the new ones', async () => {
  const own = Array.from({ length: 1200 }, (_, id) => ({ id, tags: ['a'] }));
  const entities = Object.fromEntries(own.map(record => [record.id, record]));
  // Cloning makes every loaded record a new object; without it, `!==` below couldn't tell a kept
  // record from a loaded one.
  const loaded = [...structuredClone(own), { id: 1200, tags: [] }];
  loaded[700].tags.push('b');
  TestBed.configureTestingModule({ providers: [provideStore()] });

  const keep = TestBed.runInInjectionContext(() => keepUnchanged(() => entities));
  const records = await firstValueFrom(of(loaded).pipe(keep));

  expect(records).toEqual(loaded);
  expect(records.filter(record => record !== entities[record.id]).map(({ id }) => id)).toEqual([700, 1200]);
});
