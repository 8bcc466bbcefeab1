/*
 * Pins down the texts that a referral message is turned into and the search for the price that was
 * sent. Odds follow the shared format preference, and the search reads the cached placement
 * request, so both stores are set before the calls that depend on them.
 */
import { userPreferences$, type OddsFormat } from '@varantis/sportsbook-shared';

import { placeWagerStore$ } from '../store/placeWagerStore';
import { extractBetData, extractOddsString, findBetOddsForReferral } from './betSummaries';
import type { ReferralMessage } from './messages';

const legs = (count: number) => Array.from({ length: count }, (_, index) => ({ selection: { id: `s${index}` } }));
const message = (bet: object) => ({ body: { referredBetslip: { bets: [bet] } } }) as ReferralMessage;

// The preference is shared by the whole file, and the tests below expect American odds.
afterEach(() => userPreferences$.oddsFormat.set('american'));

it.each<[OddsFormat, unknown, string]>([
  ['american', { a: 120 }, '+120'],
  ['american', { a: -110, d: 1.91 }, '-110'],
  ['american', { d: 2.5 }, '+150'],
  ['american', { d: 1.5 }, '-200'],
  ['american', { d: 1 }, ''],
  ['american', 'EVS', 'EVS'],
  ['decimal', { a: 120 }, ''],
  ['decimal', { d: 2.5 }, '2.50'],
  ['fractional', { d: 2.5 }, '2.50'],
  ['fractional', { f: '3/2', d: 2.5 }, '3/2'],
  ['american', undefined, ''],
])('writes in %s odds %j as "%s"', (format, price, text) => {
  userPreferences$.oddsFormat.set(format);
  expect(extractOddsString(price)).toBe(text);
});

it.each([
  [{ legs: legs(1) }, 'Single'],
  [{ legs: legs(3), type: 'SGP' }, 'Same Game Parlay (3 legs)'],
  [{ legs: legs(3), type: 'TBL' }, 'Parlay (3 legs)'],
  [{ legs: legs(3), betLegs: [{ type: 'leg-group' }] }, 'Super Parlay (3 legs)'],
  [{ legs: legs(3), betLegs: [{ type: 'flex-group' }] }, 'Flex Parlay (3 legs)'],
])('calls %j a %s', (bet, label) => expect(extractBetData(message(bet))?.betTypeLabel).toBe(label));

// Two legs without a price of their own give no odds, since a leg's -110 would pass for that of
// the whole bet.
it.each([
  [1, {}, '-110'],
  [2, {}, ''],
  [2, { price: { a: 264 } }, '+264'],
])('names the price of an offer of %d legs, %j, as "%s"', (count, more, odds) => {
  const priced = legs(count).map((leg) => ({ ...leg, price: { a: -110 } }));
  expect(extractBetData(message({ legs: priced, ...more }))?.odds).toBe(odds);
});

it('takes the price of a flex parlay from the band that pays as much', () => {
  const betLegs = [{ type: 'flex-group', prices: [{ potentialReturns: 700, price: { a: '+250', d: 3.5 } }] }];
  expect(extractBetData(message({ legs: legs(2), betLegs, potentialReturns: 700 }))?.odds).toBe('+250');
});

it('finds the price of the parlay that was sent, by its legs and its type', () => {
  const sent = { type: 'DBL', legs: legs(2).map(({ selection }) => ({ selectionId: selection.id })) };
  const price = { american: '+264', decimal: 3.64 };
  // The referred bet below names no external type, so SGP doesn't rule it out; X does.
  placeWagerStore$.cachedPlacementRequest.set({ bets: [{ ...sent, externalBetType: 'SGP', price }] } as never);
  expect(findBetOddsForReferral(message({ type: 'dbl', legs: legs(2) }))).toEqual(price);
  expect(findBetOddsForReferral(message({ type: 'DBL', externalBetType: 'X', legs: legs(2) }))).toBeUndefined();
  expect(findBetOddsForReferral(message({ type: 'DBL', legs: legs(3) }))).toBeUndefined();
});
