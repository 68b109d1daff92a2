import { Directive, OnInit, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { UserFacade } from '../../../store/facades/user.facade';
import { StatementOpener } from './statement-opener';

/** The user's earnings statement: a page of the firm, whose address the back end gives. */
@Directive()
export abstract class EarningsStatementBaseComponent implements OnInit {
  protected readonly statement = new StatementOpener();

  readonly marloUser = toSignal(inject(UserFacade).marloUser$);
  /** None while it loads, empty if it can't be had. */
  readonly url = signal<string | undefined>(undefined);

  ngOnInit(): void {
    this.loadAddress();
  }

  /** The past statements. */
  openEarningsReport(): void {
    const user = this.marloUser();
    if (user) {
      this.statement.open(user, () => this.notifyOfFailure());
    }
  }

  protected loadAddress(): void {
    const user = this.marloUser();
    this.url.set(undefined);
    if (user) {
      this.statement.addressToEmbed(user).subscribe(url => this.url.set(url));
    }
  }

  protected abstract notifyOfFailure(): void;
}
