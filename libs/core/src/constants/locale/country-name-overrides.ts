export enum CountryNameOverrides {
  VQCountryNames = 'VQCountryNames',
  MarloCountryNames = 'MarloCountryNames',
}

/** How firms write countries: by language, then by the country's code in lower case. */
export const countryNameProperties: Record<CountryNameOverrides, Record<string, Record<string, string>>> = {
  [CountryNameOverrides.VQCountryNames]: { en: { us: 'USA' } },
  [CountryNameOverrides.MarloCountryNames]: { en: { us: 'United States' } },
};
