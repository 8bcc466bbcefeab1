/*
 * Checks the helpers behind the list with plain values: the order of boards, names, tiers and
 * time. The time helpers are handed the current moment, so the cases need no fake clock.
 */
import type { BoardInfo } from '../api/records';
import { createDisplayName, formatMaskedName } from './names';
import { resolveLeaderboardsJurisdictionForBrand, sortBoards } from './service';
import { getLockedMessage, getTierProgressPercent, isTierLocked } from './tiers';
import { timeFact, timeLeftText } from './timeLeft';

it('puts the boards that the player is on first, then the more important ones', () => {
  const board = (id: number, status: BoardInfo['status'], priority: number) => ({ id, name: '', status, priority });
  // Board 2 goes before 1 and 4 in spite of its low priority, as the player is on it. Boards 1 and
  // 4 are equal and keep the order in which they came.
  const boards = [board(1, 'OPEN', 10), board(2, 'ACTIVATED', 1), board(3, 'ACTIVATED', 5), board(4, 'OPEN', 10)];
  expect(sortBoards(boards).map(({ id }) => id)).toEqual([3, 2, 1, 4]);
});

// The last row puts in a name that is masked already, which has to come out unchanged.
it.each([
  ['Mary Ann Smith', 'Mary S.', '***** S.'],
  ['Cher', 'Cher', '*****'],
  ['***** S.', '***** S.', '***** S.'],
])('shows %p to themselves as %p and to others as %p', (name, own, masked) => {
  expect([createDisplayName(name), formatMaskedName(name)]).toEqual([own, masked]);
});

it('tells what a tier takes, and how much of it is there', () => {
  expect(getTierProgressPercent(50, 200)).toBe(25);
  // Too many credits stop at 100, and a need of 0 gives 0 instead of dividing by it.
  expect([getTierProgressPercent(300, 200), getTierProgressPercent(50, 0)]).toEqual([100, 0]);
  expect(getLockedMessage('PLT', 1500)).toBe('EARN 1500 TIER CREDITS TO REACH PLATINUM');
  expect(resolveLeaderboardsJurisdictionForBrand('Quenmark', 'mi')).toBe('qmkmi');
});

// Exactly enough credits open the tier, while unknown credits keep it shut. ZNT stays locked even
// with 5000 of 5000, and a board without a tier is open.
it.each([
  [{ targetTier: 'PLT', currentCredits: 1200, creditsNeeded: 5000 }, true],
  [{ targetTier: 'PLT', currentCredits: 5000, creditsNeeded: 5000 }, false],
  [{ targetTier: 'PLT' }, true],
  [{ targetTier: 'ZNT', currentCredits: 5000, creditsNeeded: 5000 }, true],
  [{}, false],
])('%j keeps the player out: %p', (fields, isLocked) => {
  expect(isTierLocked({ id: 1, name: '', status: 'OPEN', priority: 1, ...fields })).toBe(isLocked);
});

// The time runs to the start first and then to the end. An end that has passed counts as ended
// even while the status is ACTIVATED, and COMPLETED needs no end at all.
it.each([
  ['OPEN', 2, 5, 'Starts in 2h 0m'],
  ['OPEN', -2, 5, 'Ends in 5h 0m'],
  ['ACTIVATED', -2, -1, 'Status Ended'],
  ['ACTIVATED', -2, undefined, 'Ends in -'],
  ['COMPLETED', -2, undefined, 'Status Ended'],
] as const)('%s, from %p to %p hours from now: %s', (status, start, end, text) => {
  const now = 1_800_000_000_000;
  // An offset of 0 would come out as no date, just like undefined, so these cases can't use it for
  // the present moment.
  const at = (hours?: number) => hours && new Date(now + hours * 3_600_000).toISOString();
  expect(timeFact({ status, startAt: at(start) || null, endAt: at(end) || null }, now).join(' ')).toBe(text);
});

// The two largest units are told, with seconds in two digits. At 0 there is no text.
it.each([
  [2 * 86_400_000 + 4 * 3_600_000, '2d 4h'],
  [3 * 3_600_000 + 20 * 60_000, '3h 20m'],
  [9 * 60_000 + 5000, '9m 05s'],
  [0, undefined],
])('has %p milliseconds left: %p', (left, text) => {
  expect(timeLeftText(new Date(1_800_000_000_000 + left).toISOString(), 1_800_000_000_000)).toBe(text);
});
