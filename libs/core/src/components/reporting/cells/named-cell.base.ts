import { Directive, OnDestroy, inject, signal } from '@angular/core';
import { Observable, ReplaySubject, map, take, takeUntil, takeWhile } from 'rxjs';
import { Contact } from '../../../classes/contacts/contact';
import { PartnerOrder } from '../../../classes/orders/partner-order';
import { MarloUser } from '../../../classes/user/marlo-user';
import { TasksFacade } from '../../../store/facades/tasks.facade';
import { GridCellParams, textAt } from './cell-params';

const LOCAL_NAME = 'partner_data.raw_data.local1';

/** A cell that reads a person's names from its row. */
@Directive()
export abstract class NamedCellBase<Person extends Contact | MarloUser = Contact> implements OnDestroy {
  protected readonly tasksFacade = inject(TasksFacade);
  protected readonly componentDestroyed = new ReplaySubject<void>(1);

  firstName = '';
  lastName = '';
  localFirstName = '';
  localLastName = '';
  readonly contact = signal<Contact | Person | undefined>(undefined);

  ngOnDestroy(): void {
    this.componentDestroyed.next();
    this.componentDestroyed.complete();
  }

  protected setContactNames({ data }: GridCellParams, hasOwnLocalNames = true): void {
    const nameAt = (path: string, ...others: string[]) => textAt(data, `contact.${path}`, path, ...others);
    this.firstName = nameAt('first_name');
    this.lastName = nameAt('last_name');
    this.localFirstName = nameAt(`${LOCAL_NAME}FirstName`, ...(hasOwnLocalNames ? ['local_1_first_name'] : []));
    this.localLastName = nameAt(`${LOCAL_NAME}LastName`, ...(hasOwnLocalNames ? ['local_1_last_name'] : []));
  }

  protected hasNameSources({ firstNameSource, lastNameSource }: GridCellParams): boolean {
    return !!(firstNameSource || lastNameSource);
  }

  protected setContactNamesBySource(params: GridCellParams): void {
    this.firstName = this.evaluateSourceValue(params.firstNameSource, params);
    this.lastName = this.evaluateSourceValue(params.lastNameSource, params);
    this.localFirstName = this.evaluateSourceValue(params.localFirstNameSource, params);
    this.localLastName = this.evaluateSourceValue(params.localLastNameSource, params);
  }

  protected evaluateSourceValue(source: string | undefined, params: GridCellParams): string {
    return source ? textAt(params, source) : '';
  }

  protected get isNamed(): boolean {
    return !!(this.firstName || this.lastName);
  }

  /** For somebody who is not among the user's contacts. */
  protected createContactByName(more?: Pick<Contact, 'email' | 'phone'>): void {
    if (this.isNamed) {
      const { firstName: first_name, lastName: last_name, localFirstName, localLastName } = this;
      const localNames = { local_first_name: localFirstName, local_last_name: localLastName };
      this.contact.set(new Contact({ first_name, last_name, ...localNames, ...more }));
    }
  }

  protected getPartnerOrderId({ data }: GridCellParams): string {
    return textAt(data, 'id');
  }

  protected storedOrder(partnerOrderId: string): Observable<PartnerOrder | undefined> {
    const order$ = this.tasksFacade.getPartnerOrderByPartnerOrderId$(partnerOrderId);
    return this.untilStored(order$).pipe(map(stored => stored && new PartnerOrder(stored)));
  }

  /** After a start the contacts and orders may come later than the report. */
  protected untilStored<T>(record$: Observable<T | undefined>): Observable<T | undefined> {
    return record$.pipe(
      takeUntil(this.componentDestroyed),
      takeWhile(stored => !stored, true),
    );
  }

  protected once<T>(stream$: Observable<T>, then: (value: T) => void): void {
    stream$.pipe(take(1), takeUntil(this.componentDestroyed)).subscribe(then);
  }
}
