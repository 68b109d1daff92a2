/** The regions that content is offered for, each with its countries by name. */
export const SALES_REGIONS: readonly { name: string; countries: readonly string[] }[] = [
  { name: 'U.S./Canada', countries: ['United States', 'Canada'] },
  { name: 'LATAM', countries: ['Mexico', 'Colombia', 'Brazil'] },
  { name: 'Europe', countries: ['United Kingdom', 'Belgium', 'Netherlands', 'Ireland', 'Spain'] },
  { name: 'Asia', countries: ['Singapore'] },
  { name: 'AUNZ', countries: ['Australia', 'New Zealand'] },
  { name: 'Africa', countries: [] },
];
