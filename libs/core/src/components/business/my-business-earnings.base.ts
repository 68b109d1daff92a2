import { Directive, OnInit, computed, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { PartnerBusinessMetrics } from '../../classes/reports/partner-business-metrics';
import { CountryQuery } from '../../store/queries/countries.query';

type Earnings = NonNullable<PartnerBusinessMetrics['year_to_date_earnings']>;

export interface Currency {
  /** Its code. */
  name: string;
  symbol: string;
}

/** Lifetime earnings in US dollars, and this year's in dollars or the member's own currency. */
@Directive()
export abstract class MyBusinessEarningsBaseComponent implements OnInit {
  private readonly allCountries = toSignal(inject(CountryQuery).getSortedCountries(), { initialValue: [] });

  readonly ytdEarningsData = input<Earnings | null>();
  readonly lifetimeEarnings = input(0, { transform: amountOf });

  readonly defaultCurrency = 'USD';
  readonly defaultCurrencySymbol = 'US$';
  private readonly dollars: Currency = { name: this.defaultCurrency, symbol: this.defaultCurrencySymbol };

  /** Those of the centre that is shown first. */
  private readonly firstEarnings = signal<Earnings | null | undefined>(undefined);
  /** The countries, which hold the symbols, may come later. */
  readonly supportedCurrencies = computed(() => {
    const data = this.firstEarnings();
    const isLocal = data?.earningsLocalCurrencyCode && data.earningsLocalCurrencyCode !== this.defaultCurrency;
    return isLocal ? [this.dollars, this.getCurrency(data)] : [this.dollars];
  });
  readonly isUsdOnly = computed(() => this.supportedCurrencies().length === 1);
  readonly selectedCurrency = signal(this.defaultCurrency);
  readonly selectedCurrencySymbol = computed(() => this.currencyNamed(this.selectedCurrency())?.symbol);
  readonly ytdEarnings = computed(() => {
    const data = this.ytdEarningsData();
    return amountOf(this.selectedCurrency() === this.defaultCurrency ? data?.earningsUsd : data?.earningsLocal);
  });

  ngOnInit(): void {
    this.firstEarnings.set(this.ytdEarningsData());
  }

  getCurrency({ earningsLocalCurrencyCode: name, memberCountry }: Earnings): Currency {
    if (memberCountry === 'US') {
      return { name, symbol: this.defaultCurrencySymbol };
    }
    const code = memberCountry?.toUpperCase();
    const country = code ? this.allCountries().find(({ country_code }) => country_code?.toUpperCase() === code) : null;
    return { name, symbol: country?.currency_symbol || '$' };
  }

  updateCurrency(newCurrency: string): void {
    if (this.currencyNamed(newCurrency)) {
      this.selectedCurrency.set(newCurrency);
    }
  }

  private currencyNamed(code: string): Currency | undefined {
    return this.supportedCurrencies().find(({ name }) => name === code);
  }
}

function amountOf(figure: unknown): number {
  return Number(figure) || 0;
}
