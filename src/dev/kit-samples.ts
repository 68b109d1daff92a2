import { Contact } from '@marlo/core/classes/contacts/contact';

const NAMES = ['Mei Zhang', 'Uma Ueda', 'Tess Novak', 'Daniel Vargas', 'Liam Rossi', 'Elena Dubois', 'Amara Abbott'];

export const CONTACTS = NAMES.map((name, index) => {
  const [first_name, last_name] = name.split(' ');
  const picture_url = index % 3 === 1 ? `/media/faces/${index}.svg` : '';
  return new Contact({ id: String(index), first_name, last_name, picture_url });
});

export const PRODUCTS = ['/media/faces/7.svg', '', '/media/faces/9.svg', '/missing.svg', '', ''].map(
  (picture, index) => ({ id: String(index), picture }),
);

export const LONG_TEXT =
  'Remember to thank everybody who came to the spring evening, and ask how they like the new hand cream.';

const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

export function monthly(name: string, values: (number | null)[]) {
  return [{ name, series: values.map((value, index) => ({ name: MONTHS[index], value })) }];
}
