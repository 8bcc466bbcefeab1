import { setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import * as format from './index';
import { formatAccountBalance } from './money';

it.each<[string, string | number]>([
  [format.formatCurrency(1234.5, 'ON'), 'C$1,234.50'],
  [format.formatCurrency(0.125, 'nj'), '$0.13'],
  [format.formatCurrency(-5, 'nj'), '$-5.00'],
  [format.formatDollarDisplay('2500', 'nj'), '$25.00'],
  [format.formatDollarDisplay(null, 'nj'), '$0.00'],
  [format.formatDollarDisplay(-1250, 'on'), '-C$12.50'],
  [format.formatDollarDisplay('x', 'nj') + format.formatDollarDisplay(undefined, 'nj'), ''],
  [formatAccountBalance(0, 'nj') + formatAccountBalance(null, 'nj'), '$0'],
  [formatAccountBalance(-20, 'nj'), '-$20'],
  [formatAccountBalance(99.99, 'on'), 'C$99.99'],
  [formatAccountBalance(1234, 'on-pam'), 'C$1,234'],
  [format.formatAccountBalanceLedger(null, 'ab'), 'C$0.00'],
  [format.formatAccountBalanceLedger(-20, 'nj'), '-$20.00'],
  [format.formatAddress('123 MAIN ST  APT 4B'), '123 Main St  Apt 4B'],
  [format.formatPhone('9171234567'), '(917) 123-4567'],
  [format.formatPhone('917-123-4567'), '917-123-4567'],
  [format.formatDateOfBirth('2000-01-01'), 'January 1, 2000'],
  [format.formatCityStateZip('LITTLE rock', 'ar', '72201'), 'Little Rock, AR 72201'],
  [format.formatCityStateZip(null, null, '07102'), '07102'],
  [format.formatRequestDate('2025-03-03T16:05:00'), 'Monday, March 3rd at 4:05 PM'],
  [format.formatRequestDate('2025-03-12T00:00:00'), 'Wednesday, March 12th at 12:00 AM'],
  [format.formatRequestDate('soon'), 'soon'],
  [format.formatFullDate('2024-03-05T15:07:00'), 'Tuesday, March 5th, 2024 3:07 PM'],
  [format.formatFullDate('soon') + format.formatFullDate(null), ''],
  [format.formatDateTime('2025-01-21T15:07:09', true).replace(/ \S+$/, ''), 'January 21st 2025, 3:07:09 PM'],
  [format.maskPhoneLast4('+1 (917) 123-4567'), '4567'],
  [format.verificationChannelFromContact('') + format.verificationChannelFromContact('917'), 'emailphone'],
])('writes %p', (text, expected) => expect(text).toBe(expected));

it('takes the currency of the current jurisdiction only when no other is named', () => {
  setCurrentJurisdiction('on');
  expect([format.formatCurrency(5), format.formatCurrency(5, null), format.formatCurrency(5, '')]).toEqual([
    'C$5.00',
    'C$5.00',
    '$5.00',
  ]);
});
