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
  readonly supportedCurrencies = signal([this.dollars]);
  readonly isUsdOnly = computed(() => this.supportedCurrencies().length === 1);
  readonly selectedCurrency = signal(this.dollars);
  readonly ytdEarnings = computed(() => {
    const data = this.ytdEarningsData();
    return amountOf(this.selectedCurrency() === this.dollars ? data?.earningsUsd : data?.earningsLocal);
  });

  ngOnInit(): void {
    const data = this.ytdEarningsData();
    if (data?.earningsLocalCurrencyCode && data.earningsLocalCurrencyCode !== this.defaultCurrency) {
      this.supportedCurrencies.set([this.dollars, this.getCurrency(data)]);
    }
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
    this.selectedCurrency.update(
      current => this.supportedCurrencies().find(({ name }) => name === newCurrency) ?? current,
    );
  }
}

function amountOf(figure: unknown): number {
  return Number(figure) || 0;
}
