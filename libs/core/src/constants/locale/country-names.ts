/** Every ISO 3166-1 alpha-2 code, and Kosovo's. */
export const COUNTRY_CODES =
  'AD AE AF AG AI AL AM AO AQ AR AS AT AU AW AX AZ BA BB BD BE BF BG BH BI BJ BL BM BN BO BQ BR BS BT BV BW BY BZ ' +
  'CA CC CD CF CG CH CI CK CL CM CN CO CR CU CV CW CX CY CZ DE DJ DK DM DO DZ EC EE EG EH ER ES ET FI FJ FK FM FO ' +
  'FR GA GB GD GE GF GG GH GI GL GM GN GP GQ GR GS GT GU GW GY HK HM HN HR HT HU ID IE IL IM IN IO IQ IR IS IT JE ' +
  'JM JO JP KE KG KH KI KM KN KP KR KW KY KZ LA LB LC LI LK LR LS LT LU LV LY MA MC MD ME MF MG MH MK ML MM MN MO ' +
  'MP MQ MR MS MT MU MV MW MX MY MZ NA NC NE NF NG NI NL NO NP NR NU NZ OM PA PE PF PG PH PK PL PM PN PR PS PT PW ' +
  'PY QA RE RO RS RU RW SA SB SC SD SE SG SH SI SJ SK SL SM SN SO SR SS ST SV SX SY SZ TC TD TF TG TH TJ TK TL TM ' +
  'TN TO TR TT TV TW TZ UA UG UM US UY UZ VA VC VE VG VI VN VU WF WS XK YE YT ZA ZM ZW';

/** Names in use beside the English one, in lower case. */
const OTHER_NAMES: Record<string, string[]> = {
  BN: ['brunei darussalam'],
  CI: ['ivory coast'],
  CZ: ['czech republic', 'czechia'],
  GB: ['great britain', 'uk', 'u.k.', 'england', 'scotland', 'wales', 'northern ireland'],
  HK: ['hong kong', 'hong kong sar china'],
  JP: ['jpn', '日本'],
  KR: ['korea', 'korea, republic of', 'republic of korea'],
  MM: ['myanmar', 'burma'],
  MO: ['macau', 'macao', 'macao sar china'],
  NL: ['the netherlands', 'holland'],
  PS: ['palestine', 'palestinian territories'],
  RU: ['russian federation'],
  SK: ['slovak republic'],
  TR: ['turkey', 'türkiye'],
  TW: ['taiwan, province of china'],
  US: ['usa', 'u.s.', 'u.s.a', 'u.s.a.', 'america', 'united states of america'],
  VN: ['viet nam'],
};

/**
 * One object stands for a country under all its names, so a caller that changes it changes what
 * later lookups return.
 */
export interface CountryEntry {
  code: string;
  /** Every form in which the country may be written, in lower case. */
  names: string[];
}

let countriesByName: Map<string, CountryEntry> | undefined;

/** The country that a name, or a code, designates as a whole. */
export function findCountry(name: string | null | undefined): CountryEntry | undefined {
  // The index is built on the first lookup and then kept for as long as the module lives.
  countriesByName ??= indexByName();
  // Null, undefined and an empty name give undefined. Only case is evened out here: outer blanks
  // stay, so " usa" finds nothing.
  return name ? countriesByName.get(name.toLowerCase()) : undefined;
}

function indexByName(): Map<string, CountryEntry> {
  const english = new Intl.DisplayNames(['en'], { type: 'region' });
  const index = new Map<string, CountryEntry>();
  for (const code of COUNTRY_CODES.split(' ')) {
    // With its default fallback, Intl.DisplayNames returns the code itself for a region that it
    // cannot name.
    const englishName = english.of(code)?.toLowerCase() ?? code.toLowerCase();
    // The Set drops repeated forms: France ends up as "france" and "fr". The English name stays
    // first and the code last.
    const names = [...new Set([englishName, asTyped(englishName), ...(OTHER_NAMES[code] ?? []), code.toLowerCase()])];
    const entry = { code, names };
    // Were two countries to share a name, the one later in COUNTRY_CODES would take it.
    names.forEach(name => index.set(name, entry));
  }
  return index;
}

/** Records hold names that were typed: without accents, and with "and" for "&". */
function asTyped(name: string): string {
  // NFD splits an accented letter into letter and mark, and \p{M} then removes the mark: "côte
  // d’ivoire" becomes "cote d'ivoire", and "trinidad & tobago" becomes "trinidad and tobago". The
  // last two calls replace the first match only.
  return name.normalize('NFD').replace(/\p{M}/gu, '').replace('&', 'and').replace('’', "'");
}
