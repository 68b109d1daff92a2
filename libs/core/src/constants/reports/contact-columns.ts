/*
 * Keeps the contact columns and address lines in one place, so that reports spreading them stay
 * alike.
 */
import { ColumnLine, header } from './define-report';
import { FIGURE, dateOf, placeOf, valueOf } from './report-cells';

// Columns that many reports have.

export const CONTACT_LEVEL: ColumnLine = ['contacts__level', header('level'), FIGURE, valueOf('contact.level')];
/**
 * The field is written contacts__country, but the helper gets the path contact.country; renaming
 * one does not rename the other.
 */
export const CONTACT_COUNTRY: ColumnLine = ['contacts__country', header('country'), placeOf('contact.country')];
export const CONTACT_ENROLLMENT: ColumnLine = [
  'contacts__enrollment_date',
  header('enrollment_date'),
  dateOf('contact.enrollment_date'),
];

/** Of a row that is a contact itself. */
export const ADDRESS: readonly ColumnLine[] = [
  ['address1'],
  ['city', placeOf('city')],
  ['region'],
  ['country', placeOf('country')],
  ['postal'],
];
