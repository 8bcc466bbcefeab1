/*
 * Checks that trackFormNext reports a passed form and adds promo_code only for a code that isn't
 * empty.
 */
import { logEvent } from '@varantis/core-analytics';
import { trackFormNext } from './analytics';

jest.mock('expo-crypto', () => ({ randomUUID: () => 'uuid' }));
jest.mock('@varantis/core-analytics', () => ({ generateUUID: () => 'uuid', logEvent: jest.fn() }));

it.each([
  [{}, false],
  [{ promoCode: '' }, false],
  [{ promoCode: 'WELCOME1' }, true],
])('a form that was passed is reported, with its code only where there is one: %j', (more, hasCode) => {
  trackFormNext({ screenName: 'amount', ctaText: 'Next', ...more });
  const [{ name, parameters = {} }] = jest.mocked(logEvent).mock.lastCall!;
  // Tests whether the key exists, not its value: an undefined promo_code would still be a key.
  expect([name, parameters.form_status, 'promo_code' in parameters]).toEqual(['form_next', 'passed', hasCode]);
});
