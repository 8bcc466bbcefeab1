/*
 * Runs the display formatters through one table of actual and expected texts. The dates with a
 * time name no zone, so they are read as local time and the expected texts hold wherever the tests
 * run.
 */
import * as format from './index';

// The first column is computed while the table is built, before a test starts. The double blank
// before "Apt" survives because formatAddress splits at single blanks and joins the empty part
// back; formatDateTime has its zone name cut off, which depends on the device.
it.each<[string, string | number]>([
  [format.formatAddress('123 MAIN ST  APT 4B'), '123 Main St  Apt 4B'],
  [
    format.formatAddress("SAINTE-ÉMILIE o'brien ST. JOHN'S LIttle mAIN"),
    "Sainte-Émilie O'Brien St. John's Little Main",
  ],
  [format.formatAddress("McDonald Notre-Dame-de-Grâce Hawai'i"), "McDonald Notre-Dame-de-Grâce Hawai'i"],
  [format.formatPhone('9171234567'), '(917) 123-4567'],
  [format.formatPhone('917-123-4567'), '917-123-4567'],
  [format.formatDateOfBirth('2000-01-01'), 'January 1, 2000'],
  [format.formatCityStateZip('LITTLE rock', 'ar', '72201'), 'Little Rock, AR 72201'],
  [format.formatCityStateZip(null, null, '07102'), '07102'],
  [format.formatRequestDate('2025-03-03T16:05:00'), 'Monday, March 3rd at 4:05 PM'],
  [format.formatRequestDate('2025-03-12T00:00:00'), 'Wednesday, March 12th at 12:00 AM'],
  [format.formatRequestDate('soon'), 'soon'],
  [format.formatEndDate('2024-03-05T15:07:00'), 'Tuesday, March 5th, 2024 3:07 PM'],
  [format.formatEndDate('soon') + format.formatEndDate(null), ''],
  [format.formatDateTime('2025-01-21T15:07:09', true).replace(/ \S+$/, ''), 'January 21st 2025, 3:07:09 PM'],
  [format.maskPhoneLast4('+1 (917) 123-4567'), '4567'],
  [format.verificationChannelFromContact('') + format.verificationChannelFromContact('917'), 'emailphone'],
])('writes %p', (text, expected) => expect(text).toBe(expected));
