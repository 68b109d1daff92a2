import { addressLine, searchText } from './texts';

it('reads a number as the text that it stands for', () => {
  const postal = 78701 as unknown as string;
  expect([searchText(postal), addressLine('Austin ', postal, null)]).toEqual(['78701', 'Austin, 78701']);
});
