import { Signal, TemplateRef, ViewContainerRef, inject } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { filter, first, map, of, switchMap } from 'rxjs';
import { FeatureFlagType } from '../constants/feature-flag-types';
import { FeatureFlagsQuery } from '../store/queries/feature-flags.query';

const FLAGS: readonly string[] = Object.values(FeatureFlagType);

/**
 * Renders a structural directive's template, once, when its flag's value is known and passes the test.
 * A key that is no flag of the app passes always.
 */
export function renderByFlag(key: Signal<string | undefined>, passes: (isOn: boolean | undefined) => boolean): void {
  const template = inject(TemplateRef);
  const place = inject(ViewContainerRef);
  const query = inject(FeatureFlagsQuery);

  toObservable(key)
    .pipe(
      switchMap(flag =>
        flag && FLAGS.includes(flag)
          ? query.getFeatureFlag$(flag).pipe(
              filter(value => value !== null),
              first(),
              map(passes),
            )
          : of(true),
      ),
      takeUntilDestroyed(),
    )
    .subscribe(isShown => {
      place.clear();
      if (isShown) {
        place.createEmbeddedView(template).markForCheck();
      }
    });
}
