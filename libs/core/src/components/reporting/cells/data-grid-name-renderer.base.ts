import { Directive, inject } from '@angular/core';
import { MarloUser } from '../../../classes/user/marlo-user';
import { UserFacade } from '../../../store/facades/user.facade';
import { GridCellParams, hasNestedContact, textAt } from './cell-params';
import { ContactCellBase } from './contact-cell.base';

type NameType = NonNullable<GridCellParams['nameType']>;

const FIELDS_OF: Record<NameType, string> = {
  sponsor_name: 'partner_data.sponsor_',
  enroller_name: 'partner_data.enroller_',
};

/** Names whom a row is about, or that person's sponsor or enroller. */
@Directive()
export abstract class DataGridNameRendererBaseComponent extends ContactCellBase<MarloUser> {
  private readonly userFacade = inject(UserFacade);

  showAvatar = true;

  agInit(params: GridCellParams): void {
    const { nameType } = params;
    if (nameType && nameType in FIELDS_OF) {
      this.showAvatar = false;
      this.initUpline(params, nameType);
    } else {
      this.initPerson(params);
    }
  }

  private initPerson(params: GridCellParams): void {
    const hasSources = this.hasNameSources(params);
    if (hasSources) {
      this.setContactNamesBySource(params);
    } else {
      this.setContactNames(params);
    }
    // such a row is an order, and its id nobody's
    this.findContact(hasSources && !hasNestedContact(params.data) ? {} : params);
    const isKnown = this.contactId() || this.partnerSystemId || this.contactEmail || this.isNamed;
    if (!isKnown && this.standsForUser(params)) {
      this.createPersonalContact();
    }
  }

  private initUpline(params: GridCellParams, nameType: NameType): void {
    const { data } = params;
    this.showUplineOf(nameType, data?.['contact'], data);
    if (this.isNamed) {
      return;
    }
    if (data?.['level']) {
      this.setSponsorNamesByPartnerSystemId(this.getPartnerSystemId(params), nameType);
    } else if (this.standsForUser(params)) {
      this.setSponsorNamesByUser(nameType);
    }
  }

  /** Level 0 is the user's own row. */
  private standsForUser({ data, emptyContactIsUser }: GridCellParams): boolean {
    return data?.['level'] === 0 || !!emptyContactIsUser;
  }

  private createPersonalContact(): void {
    this.once(this.userFacade.marloUser$, user => this.contact.set(user ?? undefined));
  }

  private setSponsorNamesByPartnerSystemId(partnerSystemId: string, nameType: NameType): void {
    if (partnerSystemId) {
      this.loadByPartnerSystemId(partnerSystemId).subscribe(contact => this.showUplineOf(nameType, contact));
    }
  }

  private setSponsorNamesByUser(nameType: NameType): void {
    this.once(this.userFacade.marloUser$, user => this.showUplineOf(nameType, user));
  }

  /** Each name comes from the first record that has it. */
  private showUplineOf(nameType: NameType, ...records: unknown[]): void {
    const nameAt = (field: string) =>
      records.map(record => textAt(record, FIELDS_OF[nameType] + field)).find(Boolean) ?? '';
    this.firstName = nameAt('first_name');
    this.lastName = nameAt('last_name');
    this.localFirstName = nameAt('local_first_name');
    this.localLastName = nameAt('local_last_name');
    this.createContactByName();
  }
}
