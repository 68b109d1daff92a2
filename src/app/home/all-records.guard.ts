import { inject } from '@angular/core';
import { CanActivateChildFn } from '@angular/router';
import { SlicesService } from '@marlo/core/store/slices/slices.service';
import { map, take } from 'rxjs';

/** For a moment after the start, the store holds only what the day shows: any other list would lack people. */
export const allRecordsGuard: CanActivateChildFn = (_, { url }) =>
  url.startsWith('/app/daily') ||
  inject(SlicesService)
    .loadLate()
    .pipe(
      take(1),
      map(() => true),
    );
