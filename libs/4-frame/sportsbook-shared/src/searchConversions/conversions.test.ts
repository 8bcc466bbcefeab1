/*
 * Checks that a later store under the same id replaces the earlier one, and that a market and an
 * event with equal ids hold separate entries.
 */
import {
  clearConversions,
  getEventConversions,
  getMarketConversions,
  storeEventConversion,
  storeMarketConversion,
} from './conversions';

it('keeps the last hits on a market and on an event apart, until they are cleared', () => {
  const hit = (objectId: string) => [{ objectId, queryId: 'q', position: 1 }];
  storeMarketConversion('1', hit('first'));
  storeMarketConversion('1', hit('market'));
  storeEventConversion('1', hit('event'));
  expect([getMarketConversions('1'), getEventConversions('1')]).toEqual([hit('market'), hit('event')]);
  // Both getters then give an empty list.
  clearConversions();
  expect([getMarketConversions('1'), getEventConversions('1')]).toEqual([[], []]);
});
