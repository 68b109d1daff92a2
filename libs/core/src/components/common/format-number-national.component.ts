/*
 * Formats the phone number of the given contact in two asynchronous steps, first the country code
 * and then the formatting rules, and shows the result as a link or as plain text. A contact
 * without a number skips both steps and gives an empty string.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { Observable, of, switchMap } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { MarloUserQuery } from '../../store/queries/marlo-user.query';

const DEFAULT_COUNTRY = 'US';

/** A contact's phone number as the contact's country writes it. */
@Component({
  selector: 'format-number-national',
  template: `
    @if (showLink() && phoneNumber()) {
      <a [href]="'tel:' + phoneNumber()">{{ phoneNumber() }}</a>
    } @else {
      {{ phoneNumber() }}
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FormatNumberNational {
  private readonly marloUserQuery = inject(MarloUserQuery);

  readonly contact = input<Contact | null>();
  readonly showLink = input(true);

  /**
   * Undefined until the first number is ready, which the template shows as empty text. Another
   * contact cancels the formatting under way, so a slow answer for the previous one is not shown.
   */
  protected readonly phoneNumber = toSignal(
    toObservable(this.contact).pipe(switchMap(contact => this.formatNumber(contact))),
  );

  private formatNumber(contact: Contact | null | undefined): Observable<string> {
    const phone = contact?.getPhone();
    // A phone can be there only if the contact is, so the cast below holds.
    return phone
      ? this.marloUserQuery.getContactCountryCodeByCountry(contact as Contact).pipe(
          switchMap(async countryCode => {
            // the rules of all countries are too much for the app's start
            const { getNationalNumber } = await import('../../utils/national-number');
            // An unknown or empty country code falls back to the rules for "US".
            return getNationalNumber(phone, countryCode || DEFAULT_COUNTRY);
          }),
        )
      : of('');
  }
}
