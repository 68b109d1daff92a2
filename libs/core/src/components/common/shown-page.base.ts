import { Directive, OnDestroy } from '@angular/core';
import { MonoTypeOperatorFunction, Subject, takeUntil } from 'rxjs';

/** Ionic keeps a page that was left, and shows it again: its work starts at each entering and ends at each leaving. */
@Directive()
export abstract class ShownPageBase implements OnDestroy {
  private readonly left$ = new Subject<void>();

  ionViewWillLeave(): void {
    this.endWork();
  }

  ngOnDestroy(): void {
    this.ionViewWillLeave();
  }

  /** Also for a page that knows that it is about to be left. */
  protected endWork(): void {
    this.left$.next();
  }

  protected untilLeft<T>(): MonoTypeOperatorFunction<T> {
    return takeUntil(this.left$);
  }
}
