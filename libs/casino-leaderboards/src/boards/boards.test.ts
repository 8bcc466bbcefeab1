import type { BoardInfo } from '../api/records';
import { createDisplayName, formatMaskedName } from './names';
import { resolveLeaderboardsJurisdictionForBrand, sortBoards } from './service';
import { getLockedMessage, getTierProgressPercent } from './tiers';
import { timeLeftText } from './timeLeft';

it('puts the boards that the player is on first, then the more important ones', () => {
  const board = (id: number, status: BoardInfo['status'], priority: number) => ({ id, name: '', status, priority });
  const boards = [board(1, 'OPEN', 10), board(2, 'ACTIVATED', 1), board(3, 'ACTIVATED', 5), board(4, 'OPEN', 10)];
  expect(sortBoards(boards).map(({ id }) => id)).toEqual([3, 2, 1, 4]);
});

it.each([
  ['Mary Ann Smith', 'Mary S.', '***** S.'],
  ['Cher', 'Cher', '*****'],
  ['***** S.', '***** S.', '***** S.'],
])('shows %p to themselves as %p and to others as %p', (name, own, masked) => {
  expect([createDisplayName(name), formatMaskedName(name)]).toEqual([own, masked]);
});

it('tells what a tier takes, and how much of it is there', () => {
  expect(getTierProgressPercent(50, 200)).toBe(25);
  expect([getTierProgressPercent(300, 200), getTierProgressPercent(50, 0)]).toEqual([100, 0]);
  expect(getLockedMessage('PLT', 1500)).toBe('EARN 1500 TIER CREDITS TO REACH PLATINUM');
  expect(resolveLeaderboardsJurisdictionForBrand('Quenmark', 'mi')).toBe('qmkmi');
});

it.each([
  [2 * 86_400_000 + 4 * 3_600_000, '2d 4h'],
  [3 * 3_600_000 + 20 * 60_000, '3h 20m'],
  [9 * 60_000 + 5000, '9m 05s'],
  [0, undefined],
])('has %p milliseconds left: %p', (left, text) => {
  expect(timeLeftText(new Date(1_800_000_000_000 + left).toISOString(), 1_800_000_000_000)).toBe(text);
});
