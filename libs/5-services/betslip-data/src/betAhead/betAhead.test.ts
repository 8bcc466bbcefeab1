/*
 * Follows a barcode's answer into rows of text, and the stored state out to the device and back.
 * Both tests use the real schemas and storage keys.
 */
import { createPersistentStorage } from '@varantis/storage';

import { BarcodeResponseSchema, deriveBetAheadSelections, loadBetAheadState, saveBetAheadState } from '.';

test('a barcode’s selections read as rows, at the line that was asked for', () => {
  const spread = {
    name: 'Spread',
    metadata: { line: -3.5 },
    selections: [
      { name: 'Owls', id: 'a' },
      { name: 'Bees', id: 'b' },
    ],
  };
  const response = BarcodeResponseSchema.parse({
    events: [
      { name: 'Owls at Bees', markets: [spread, { name: 'Winner', selections: [{ name: 'Owls', id: 'c' }] }] },
      { name: 'Both teams over 100', competitionName: 'Boosts' },
    ],
    opportunities: { singles: [{ id: 'b', requestedLine: 0 }] },
    expiresAt: '2026-03-01T12:00:00Z',
    barcode: '123',
  });
  // "Winner" has no line, so its row ends after the name.
  expect(deriveBetAheadSelections(response)).toEqual([
    'Owls at Bees | Spread | Owls | -3.5',
    'Owls at Bees | Spread | Bees | 0',
    'Owls at Bees | Winner | Owls',
    'Boosts | Both teams over 100 | Odds Boost',
  ]);
});

test('codes come back from the device, and what is unreadable costs only itself', async () => {
  // Each member has its own key, so spoiling `codes` with an object instead of a list empties that
  // member alone.
  const state = { codes: ['X1'], codeExpiry: { X1: 'soon' }, codeSelections: {}, barcodes: { X1: '123' } };
  await saveBetAheadState(state);
  expect(await loadBetAheadState()).toEqual(state);
  await createPersistentStorage('bet_ahead_').set('codes', '{"X1":1}');
  expect(await loadBetAheadState()).toEqual({ ...state, codes: [] });
});
