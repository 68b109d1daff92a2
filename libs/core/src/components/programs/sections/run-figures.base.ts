import { Directive, Signal, computed } from '@angular/core';
import { Observable } from 'rxjs';
import { follow } from '../../../utils/follow';

/** What shows figures of a run. It is a skeleton until they have been in once: a 0 would pass for one of them. */
@Directive({ host: { '[class.waiting]': 'isWaiting()', '[attr.aria-busy]': 'isWaiting() || null' } })
export abstract class RunFiguresBase {
  private readonly sources: Signal<unknown>[] = [];

  readonly isWaiting = computed(() => this.sources.some(source => source() === undefined));

  /** As `follow`, for what has to be in before anything shows. */
  protected followFigures<K, T>(key: () => K, streamOf: (key: K) => Observable<T>): Signal<T | undefined> {
    const source = follow(key, streamOf);
    this.sources.push(source);
    return source;
  }
}
