const UNITED_STATES = ['USA', 'United States', 'America', 'United States of America', 'U.S.', 'US', 'U.S.A'];
const UNITED_KINGDOM = ['UK', 'United Kingdom', 'U.K.', 'England'];

export function isCountryUnitedStates(name: string): boolean {
  return UNITED_STATES.includes(name);
}

export function isCountryUK(name: string): boolean {
  return UNITED_KINGDOM.includes(name);
}

export function countriesIncludeUnitedStates(names: readonly string[]): string | undefined {
  return names.find(isCountryUnitedStates);
}

export function countriesIncludeUK(names: readonly string[]): string | undefined {
  return names.find(isCountryUK);
}

/** Whether the list has the country, under whichever of its names. */
export function isCountryIncluded(name: string, names: readonly string[]): boolean {
  return (
    names.includes(name) ||
    (isCountryUK(name) && names.some(isCountryUK)) ||
    (isCountryUnitedStates(name) && names.some(isCountryUnitedStates))
  );
}

/** Where temperatures are told in degrees Celsius. */
export function isCountryMetric(name: string): boolean {
  return !isCountryUnitedStates(name);
}
