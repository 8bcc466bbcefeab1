/*
 * Searches a mocked bet history for bets whose placement got no clear answer. Three outcomes are
 * kept apart: the matching cards, undefined when the bets are not there, and a rejection when a
 * card says too little to decide. Known bets are remembered between calls, so each test starts
 * with a fresh player scope and login.
 */
import { ApiGatewayClient } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';

import { logIn } from './testing/fakeBook';
import { findSentBets, noteKnownBets } from './sentBets';

const SENT_AT = Date.UTC(2026, 0, 15, 18);
const sent = { key: '', sentAt: SENT_AT, slip: [], known: [], bets: [{ selectionIds: ['a', 'b'], stakeCents: 500 }] };
const at = (seconds: number) => new Date(SENT_AT + seconds * 1000).toISOString();
/**
 * The selections are in the opposite order to the sent ones, so a match can't depend on order.
 */
const whole = { id: '1', selectionIds: ['b', 'a'], totalStake: 500, placedAt: at(1) };

/** The player's open bets, in pages of which each names the next. */
const list = (...pages: object[][]) =>
  jest.spyOn(ApiGatewayClient, 'get').mockImplementation(async (url) => {
    // Only open bets are served; a request for any other status finds an empty list.
    if (!url.includes('status=open')) return Response.json({ bets: [] });
    // The first request names no page and counts as page 0. After the last page "next" is
    // undefined and drops out of the JSON, which ends the paging.
    const page = Number(/page_number=(\d+)/.exec(url)?.[1] ?? 0);
    return Response.json({ bets: pages[page], next: pages[page + 1] && `/history?page_number=${page + 1}` });
  });

beforeEach(() => {
  playerScope.change();
  logIn();
});

// The last row has no stake, yet its selections alone rule it out, so the answer is undefined and
// not a rejection.
it.each<[string, object, boolean]>([
  ['the bet', whole, true],
  ['an earlier one', { ...whole, placedAt: at(-60) }, false],
  ['another stake', { ...whole, totalStake: 700 }, false],
  ['other selections', { ...whole, selectionIds: ['a', 'c'] }, false],
  ['other selections, without a stake', { ...whole, selectionIds: ['a'], totalStake: null }, false],
])('tells %s from its card', async (_, card, isIt) => {
  list([card]);
  await expect(findSentBets(sent)).resolves.toEqual(isIt ? [card] : undefined);
});

it('is not a bet that the player knows of', async () => {
  const other = { ...whole, id: '2' };
  list([other, { ...whole, id: '3' }, whole]);
  noteKnownBets([whole.id]);
  // Two equal bets need two different cards. Both are known once found, so the search below has
  // nothing left to match.
  await expect(findSentBets({ ...sent, bets: [...sent.bets, ...sent.bets] })).resolves.toMatchObject([
    { id: '3' },
    { id: '2' },
  ]);
  await expect(findSentBets(sent)).resolves.toBeUndefined();
});

// In the last row "a" fits and the other leg is unreadable, so the card can be neither matched nor
// ruled out.
it.each([
  ['its time', { placedAt: null }],
  ['its stake', { totalStake: undefined }],
  ['its selections', { selectionIds: null }],
  ['one selection', { selectionIds: null, parlayLegs: [{ selectionMetadata: { selectionId: 'a' } }, {}] }],
])('leaves open what a card without %s may be', async (_, change) => {
  list([{ ...whole, ...change }]);
  await expect(findSentBets(sent)).rejects.toThrow('leaves open');
});

it('finds a bet behind all that were placed since', async () => {
  const later = Array.from({ length: 20 }, (_, index) => ({
    ...whole,
    id: `${index + 2}`,
    totalStake: 1,
    placedAt: at(99),
  }));
  // The second page already holds the bet and an older one, yet the third is still requested. Card
  // "0" differs from the bet in its time and id alone.
  const get = list(
    later,
    [whole, { ...whole, id: '0', placedAt: at(-99) }],
    [{ ...whole, id: 'x', placedAt: at(-999) }],
  );
  await expect(findSentBets(sent)).resolves.toEqual([whole]);
  expect(get.mock.calls.filter(([url]) => url.includes('status=open'))).toHaveLength(3);
});
