/*
 * Checks the amounts in the confirm dialog from the raw record to the store's state. Each case
 * goes through the same steps as a real request: parse, normalize, topic schema, `showConfirm`.
 */
import { renderHook } from '@testing-library/react-native';

import { normalizePromoDetail, RawPromoDetailSchema } from '../records';
import { cancelRequested } from '../topics';
import { initCancelStore } from './store';

// The first case adds 50 and 250.00 to 300. An amount left out counts as 0, but an unreadable one
// makes its result null.
it.each([
  ['amounts as text', { bonusFunds: '50', bonusWins: '250.00', committedFunds: '100.50' }, 300, 100.5],
  ['amounts that are left out', { bonusFunds: 50, bonusWins: null }, 50, 0],
  ['winnings that can’t be read', { bonusFunds: 50, bonusWins: '$250', committedFunds: 100 }, null, 100],
  ['a deposit that can’t be read', { bonusWins: 2.5, committedFunds: {} }, 2.5, null],
])('names the whole loss of a cancellation, or none that is too small: %s', (_, funds, forfeited, returned) => {
  const raw = RawPromoDetailSchema.parse({
    bonusConfigurationId: '1',
    bonusInstanceId: 'i',
    title: 'Double',
    ...funds,
  });
  const store = initCancelStore();
  // Parsing with the topic's schema matters, since the store receives the payload in that form.
  store.showConfirm(cancelRequested.schema.parse(normalizePromoDetail(raw, false)));
  const { result } = renderHook(store.useState);
  expect(result.current).toMatchObject({ forfeitedAmount: forfeited, returnedAmount: returned });
});
