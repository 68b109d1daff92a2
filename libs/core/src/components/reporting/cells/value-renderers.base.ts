import { DestroyRef, Directive, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { filter } from 'rxjs';
import { Contact } from '../../../classes/contacts/contact';
import { MarloUser } from '../../../classes/user/marlo-user';
import { periodName } from '../../../classes/reports/report-period';
import { UtilsService } from '../../../services/common/utils.service';
import { LanguageService } from '../../../services/locale/language.service';
import { TasksFacade } from '../../../store/facades/tasks.facade';
import { UserFacade } from '../../../store/facades/user.facade';
import { mailLink } from '../../../utils/web-address';
import { GridCellParams, personOf, shownValue, textAt } from './cell-params';

// The cells that show one value in a form of its own.

const YES: readonly unknown[] = [true, 'true', 'yes', 1, '1'];
/** The back office names countries in English. */
const LANGUAGE_OF_ROWS = 'en';

const shownText = (params: GridCellParams) => String(shownValue(params) || '');

@Directive()
export abstract class DataGridBooleanRendererBaseComponent {
  value = false;

  agInit(params: GridCellParams): void {
    this.value = this.getBoolValue(params);
  }

  private getBoolValue(params: GridCellParams): boolean {
    return YES.includes(shownValue(params));
  }
}

@Directive()
export abstract class DataGridCountryRendererBaseComponent {
  private readonly languageService = inject(LanguageService);
  private readonly user$ = inject(UserFacade).marloUser$.pipe(filter(Boolean), takeUntilDestroyed());

  readonly localizedCountry = signal('');

  agInit(params: GridCellParams): void {
    this.user$.subscribe(user => this.localizedCountry.set(this.getTranslatedCountry(params, LANGUAGE_OF_ROWS, user)));
  }

  private getTranslatedCountry(params: GridCellParams, language: string, user: MarloUser): string {
    const country = shownText(params);
    return country && this.languageService.translateCountryName(country, language, user);
  }
}

@Directive()
export abstract class DataGridEmailRendererBaseComponent {
  email = '';
  protected link = '';

  agInit(params: GridCellParams): void {
    this.email = shownText(params);
    this.link = mailLink(this.email);
  }
}

@Directive()
export abstract class DataGridPeriodRendererBaseComponent {
  period = '';

  agInit(params: GridCellParams): void {
    this.period = this.getPeriod(params);
  }

  private getPeriod(params: GridCellParams): string {
    return periodName(shownValue(params));
  }
}

/** The number is the stored contact's; the row only decides whether one shows. */
@Directive()
export abstract class DataGridPhoneRendererBaseComponent {
  private readonly tasksFacade = inject(TasksFacade);
  private readonly utilsService = inject(UtilsService);
  private readonly destroyRef = inject(DestroyRef);

  phone = '';
  contactId = '';
  readonly showLink = this.isMobile();
  readonly contact = signal<Contact | undefined>(undefined);

  agInit(params: GridCellParams): void {
    this.phone = shownText(params);
    this.contactId = textAt(personOf(params.data), 'id');
    if (this.phone && this.contactId) {
      this.getContact(this.contactId);
    }
  }

  private isMobile(): boolean {
    return this.utilsService.isiOS() || this.utilsService.isAndroid();
  }

  private getContact(contactId: string): void {
    this.tasksFacade
      .getContactById$(contactId)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(contact => this.contact.set(contact));
  }
}

@Directive()
export abstract class DataGridProductsRendererBaseComponent {
  products: string[] = [];

  agInit(params: GridCellParams): void {
    this.products = this.getProducts(params);
  }

  private getProducts({ value }: GridCellParams): string[] {
    return Array.isArray(value) ? value.map(product => textAt(product, 'name')) : [];
  }
}
