/*
 * Tests the way from a placed bet's receipt to sharing, closing or betting again. Pure helpers are
 * checked by their return values, components by rendered text, and the store-bound parts by
 * setting `placeWagerStore$` by hand and reading it back with `peek`. Fake time is moved forward
 * where the buttons' delay matters.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { addSelection, clearAll, getStraight, setStraightWagerString } from '@varantis/betslip-data';
import { placeWagerStore$ } from '@varantis/betslip-data/store';
import { createElement } from 'react';

import { betAgain } from './afterReceipt';
import { BetReceipt } from './BetReceipt';
import { ShareBetContent } from './ShareBetContent';
import { sharedLegs, toSharedBet } from './shareRecord';

test('a receipt card without some of its fields is still a bet that can be shared', () => {
  const shared = toSharedBet({ betId: '7', betSubtitle: 'Spread | Owls at Foxes | Final' }, new Date(0));
  expect(shared).toMatchObject({
    id: '7',
    betType: 'straight',
    totalStake: 0,
    placedAt: '1970-01-01T00:00:00.000Z',
    selectionMetadata: { marketName: 'Spread' },
  });
  expect(toSharedBet({}, new Date(0))).toMatchObject({ id: '', selectionMetadata: null });

  render(
    createElement(ShareBetContent, { open: true, bet: shared, shareMessage: '', location: '', onClose: jest.fn() }),
  );
  expect(screen.getByText('Spread | Owls at Foxes | Final')).toBeTruthy();
  // The absent stake and payout became 0 in the record, and the card leaves such amounts out.
  expect(screen.queryByText('$0.00')).toBeNull();
});

test('a super parlay is shared leg by leg', () => {
  const leg = (title: string | null, marketName?: string) => ({
    title,
    selectionMetadata: marketName ? { marketName } : null,
  });
  const texts = (bet: object) => sharedLegs(bet as never).map(({ text }) => text);
  const parlayLegs = [leg('Owls', 'Spread'), leg(null, 'Total'), leg('', 'Total'), leg('Foxes')];
  // A null title becomes 'Selection', but an empty one is dropped along with its separator,
  // leaving 'Total' alone.
  expect(texts({ parlayLegs })).toEqual(['Owls | Spread', 'Selection | Total', 'Total', 'Foxes']);
  // The super parlay's entries win over `parlayLegs`. The first opens into A and B, while C has no
  // legs inside and counts itself.
  expect(texts({ parlayLegs, superParlayLegs: [{ parlayLegs: [leg('A'), leg('B')] }, leg('C')] })).toEqual([
    'A',
    'B',
    'C',
  ]);
});

test('a card that can’t be drawn costs nothing but itself', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // The null leg makes the first ticket throw when it reads `leg.eventMetadata`.
  const receiptCards = [
    { id: '7', parlayLegs: [null] },
    { id: '8', betTitle: 'Owls +3.5' },
  ];
  placeWagerStore$.receipt.set({ betIds: ['7', '8'], receiptCards, placedAt: '' });
  render(createElement(BetReceipt));
  expect(screen.getByText('You find it under My Bets, as 7.')).toBeTruthy();
  expect(screen.getByText('Owls +3.5')).toBeTruthy();
});

test('a double tap on “Done” does not close the receipt that comes next', async () => {
  const show = (id: string) => {
    placeWagerStore$.receipt.set({ betIds: [id], receiptCards: [], placedAt: '' });
    placeWagerStore$.placementState.set('placedSuccess');
  };
  const press = () => fireEvent.press(screen.getByText('Done'));
  show('7');
  render(createElement(BetReceipt));
  await act(() => jest.advanceTimersByTimeAsync(400));
  press();
  expect(placeWagerStore$.receipt.peek()).toBeNull();
  act(() => show('8'));
  // Comes with no time passed since receipt 8 appeared, so the buttons ignore it.
  press();
  expect(placeWagerStore$.receipt.peek()).toMatchObject({ betIds: ['8'] });
  act(() => jest.advanceTimersByTime(400));
  press();
  expect(placeWagerStore$.receipt.peek()).toBeNull();
});

// 'a' is the bet in the slip, with a stake of 5. When the pressed ids hold 'a', `betAgain` resets
// its wager to 0; with 'b' it just closes the receipt and leaves the 5.
test.each([
  ['loses its stake when it was placed', ['a'], 0],
  // A lost bet may be found when the next one is being made.
  ['keeps it when another one was', ['b'], 5],
])('a bet that is kept after a receipt %s', (_what, pressedSelectionIds, wager) => {
  clearAll();
  addSelection({ selectionId: 'a', marketId: 'm', eventId: 'e', selectionType: 'home', odds: { d: 2 } });
  setStraightWagerString('a', '5');
  placeWagerStore$.assign({ placementState: 'placedSuccess', pressedSelectionIds });
  betAgain();
  expect(getStraight('a')?.wager).toBe(wager);
  expect(placeWagerStore$.placementState.peek()).toBe('notPlacing');
});
