/*
 * Renders six shared widgets together in one host and checks the text and images that they put on
 * the page. The three queries behind them are replaced by stubs, so no store is filled. Each test
 * calls create() first, then changes a host signal or a stub and runs change detection before it
 * looks again.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject, of } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { MarloCountry } from '../../classes/marlo-country';
import { PartnerOrder } from '../../classes/orders/partner-order';
import { PartnerProduct } from '../../classes/orders/partner-product';
import { CoreModule } from '../../modules/core.module';
import { CountryQuery } from '../../store/queries/countries.query';
import { MarloUserQuery } from '../../store/queries/marlo-user.query';
import { TasksQuery } from '../../store/queries/tasks.query';

@Component({
  imports: [CoreModule],
  template: `
    <country-flag [countryName]="country()" />
    <format-number-national [contact]="contact()" />
    <partner-product-label [partnerProductID]="productID()" />
    <partner-product-price [partnerProductID]="productID()" />
    <partner-product-image [partnerProductID]="productID()" />
    <partner-order-partner-data [partnerOrder]="order" />
  `,
})
class HostComponent {
  /**
   * Signals, so that a test can change an input after the first rendering; the order stays the
   * same and needs none.
   */
  readonly country = signal('Sweden');
  readonly contact = signal(new Contact({ phone: '0701234567' }));
  readonly productID = signal('cream');
  readonly order = new PartnerOrder({ partner_data: { partner: { bv: 12, pv: 8 } } });
}

describe('widgets that templates of all screens share', () => {
  // Begins without a country, so that the first test can see the flag missing. All tests share it,
  // and what one sends is still there for those after it.
  const sweden = new BehaviorSubject<MarloCountry | undefined>(undefined);
  // The sample has a price of 0 and no picture, for the case where a widget has something to leave
  // out.
  const products: Record<string, PartnerProduct> = {
    cream: new PartnerProduct({ id: 'cream', name: 'Night cream', price: 24.5, picture: '/cream.jpg' }),
    sample: new PartnerProduct({ id: 'sample', name: 'Sample', price: 0 }),
  };

  // The stubs must be provided before the component is created, as the widgets inject their
  // queries while they are built.
  function create() {
    TestBed.configureTestingModule({
      providers: [
        { provide: CountryQuery, useValue: { getCountryByName: () => sweden } },
        { provide: MarloUserQuery, useValue: { getContactCountryCodeByCountry: () => of('SE') } },
        { provide: TasksQuery, useValue: { getPartnerProduct: (id: string) => of(products[id]) } },
      ],
    });
    const fixture = TestBed.createComponent(HostComponent);
    fixture.detectChanges();
    const find = (selector: string): HTMLElement | null => fixture.nativeElement.querySelector(selector);
    // Undefined means that no element matches, while an empty string means that the element is
    // there without text.
    return { fixture, find, text: (selector: string) => find(selector)?.textContent?.trim() };
  }

  it('show a flag as soon as the countries are known', () => {
    const { fixture, find } = create();
    expect(find('country-flag img')).toBe(null);
    // The stub ignores the name it is asked for, so this one value reaches the flag; its code "SE"
    // must come out in lower case in the path.
    sweden.next(new MarloCountry({ name: 'Sweden', country_code: 'SE' }));
    fixture.detectChanges();
    expect(find('country-flag img')?.getAttribute('src')).toBe('/assets/img/flags/se.svg');
  });

  it("write a phone number as the contact's country does", async () => {
    const { fixture, find, text } = create();
    // The formatting rules arrive through a dynamic import, so the number is not there after the
    // first rendering. Each attempt renders again before it compares.
    await vi.waitFor(() => {
      fixture.detectChanges();
      expect(text('format-number-national a')).toBe('070-123 45 67');
    });
    // Without a phone number there is nothing to import, so a single rendering is enough here.
    fixture.componentInstance.contact.set(new Contact());
    fixture.detectChanges();
    expect([find('format-number-national a'), text('format-number-national')]).toEqual([null, '']);
  });

  it('show a product of the catalogue, and leave out what it lacks', () => {
    const { fixture, find, text } = create();
    expect([text('partner-product-label'), text('partner-product-price')]).toEqual(['Night cream', '$24.50']);
    // Stands in for a picture that fails to load; the widget must then remove it.
    find('partner-product-image img')?.dispatchEvent(new Event('error'));
    fixture.detectChanges();
    expect(find('partner-product-image img')).toBe(null);
    fixture.componentInstance.productID.set('sample');
    fixture.detectChanges();
    // A price of 0 is shown as no price, not as "$0.00".
    expect([text('partner-product-label'), text('partner-product-price')]).toEqual(['Sample', '']);
  });

  it("list an order's figures", () => {
    expect(create().text('partner-order-partner-data')).toBe('12 BV 8 PV');
  });
});
