/*
 * Sends the message to a checking service after a pause in typing and publishes the verdict. Each
 * text goes through one stream: it settles, is joined with the current user, and replaces a check
 * that is still running. The signals describe progress, failure and the last result, while
 * `onViolations` tells the parent.
 */
import { Directive, ErrorHandler, inject, input, output, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { EMPTY, catchError, debounceTime, distinctUntilChanged, filter, switchMap, withLatestFrom } from 'rxjs';
import { ComplianceResult, FieldWatchService } from '../../services/content/field-watch.service';
import { UserFacade } from '../../store/facades/user.facade';

/**
 * The wait comes before the comparison with the previous text. A letter typed and deleted within
 * this second therefore starts no new check.
 */
const TYPING_PAUSE_MS = 1000;

/** Has a message checked against the firm's rules whenever the user pauses. Only the newest text's verdict counts. */
@Directive()
export abstract class FieldWatchBaseComponent {
  private readonly errorHandler = inject(ErrorHandler);
  private readonly fieldWatchService = inject(FieldWatchService);

  readonly text = input<string>();
  /** The compact layout. */
  readonly mobile = input(false);
  readonly onViolations = output<boolean>();

  readonly checkingCompliance = signal(false);
  /** There is no verdict on the newest text. */
  readonly hasCheckFailed = signal(false);
  readonly fieldWatchResponse = signal<ComplianceResult | undefined>(undefined);

  constructor() {
    toObservable(this.text)
      .pipe(
        debounceTime(TYPING_PAUSE_MS),
        distinctUntilChanged(),
        filter((text): text is string => !!text),
        withLatestFrom(inject(UserFacade).marloUser$.pipe(filter(user => !!user))),
        switchMap(([text, user]) => {
          this.checkingCompliance.set(true);
          this.hasCheckFailed.set(false);
          // The error is caught inside the inner stream. Caught further out, the first failure
          // would end the whole watch, and later texts would go unchecked.
          return this.fieldWatchService.validateText(text, user).pipe(
            catchError(error => {
              // A failed check never reaches the subscriber below, so the progress mark has to be
              // cleared here as well.
              this.checkingCompliance.set(false);
              this.hasCheckFailed.set(true);
              this.errorHandler.handleError(error);
              return EMPTY;
            }),
          );
        }),
        takeUntilDestroyed(),
      )
      .subscribe(result => {
        this.checkingCompliance.set(false);
        this.fieldWatchResponse.set(result);
        // A missing result counts as no violation.
        this.onViolations.emit(!!result?.has_violation);
      });
  }
}
