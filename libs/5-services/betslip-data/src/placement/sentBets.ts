import { jurisdictionScope, platformNow, playerScope } from '@varantis/platform';
import { z } from 'zod';

import { cursorOf, extractNextPageParam, fetchMyBets, type BetHistoryCard } from '../bets';

// Bets of which no answer came are looked for among the player's.

/** The back-end dates a bet by a clock that the app knows to the second. */
const CLOCK_MS = 3000;
const PAGE_SIZE = 20;

export const SentBetsSchema = z.object({
  /** The same for each press of the same bets. */
  key: z.string().default(''),
  sentAt: z.number(),
  bets: z.array(z.object({ selectionIds: z.array(z.string()), stakeCents: z.number() })),
  /** All that was on the betslip at the press. */
  slip: z.array(z.string()),
  /** Bets that the player has seen placed, and that are young enough to be taken for these. */
  known: z.array(z.string()).default([]),
});
export type SentBets = z.output<typeof SentBetsSchema>;

/**
 * The player knows of these: one on the same selections, for as much, isn't the one that was lost. Another player, or
 * the same one after a return, begins with none, whatever is still being read for the last one.
 */
let known = new Map<string, number>();
const forgetKnown = { name: 'known bets', reset: () => void (known = new Map()) };
playerScope.register(forgetKnown);
jurisdictionScope.register(forgetKnown);

export const noteKnownBets = (betIds: readonly string[]): void => betIds.forEach((id) => known.set(id, platformNow()));

/** Those that a bet which is sent now could be taken for, after a restart too. */
export const peekKnownBets = (sentAt: number): string[] =>
  [...known].flatMap(([id, notedAt]) => (notedAt < sentAt - CLOCK_MS ? [] : id));

const dateOf = ({ placedAt }: BetHistoryCard): number => Date.parse(placedAt ?? '');

/** A card may name its selections only leg by leg, or not all of them. */
function selectionsOf({ selectionIds, selectionMetadata, parlayLegs, superParlayLegs }: BetHistoryCard) {
  if (selectionIds) return selectionIds;
  const groups = (superParlayLegs ?? []).flatMap((group) => (group.parlayLegs?.length ? group.parlayLegs : [group]));
  const legs = groups.length > 0 ? groups : (parlayLegs ?? [{ selectionMetadata }]);
  const ids = legs.flatMap((leg) => leg.selectionMetadata?.selectionId ?? []);
  return ids.length === legs.length ? ids : undefined;
}

/** Undefined for a card that leaves out what would tell. */
function isCardOf(card: BetHistoryCard, { selectionIds, stakeCents }: SentBets['bets'][number]): boolean | undefined {
  const ids = selectionsOf(card);
  if (ids && [...ids].sort().join() !== selectionIds.join()) return false;
  if (card.totalStake != null && card.totalStake !== stakeCents) return false;
  return ids && card.totalStake != null && !Number.isNaN(dateOf(card)) ? true : undefined;
}

async function readBetsSince(status: string, since: number): Promise<BetHistoryCard[]> {
  const found: BetHistoryCard[] = [];
  let cursor: string | undefined;
  do {
    const page = await fetchMyBets({ status, pageSize: PAGE_SIZE, ...cursorOf(cursor) });
    found.push(...page.bets.filter((card) => !(dateOf(card) < since)));
    // Whoever comes back after days may have placed many since.
    cursor = page.bets.some((card) => dateOf(card) >= since) ? extractNextPageParam(page) : undefined;
  } while (cursor);
  return found;
}

/**
 * The cards of these bets, or nothing while the player's bets don't have them. Fails when they leave it open, or when
 * bets like these are on their way: they may be in the list before their own answer is there.
 */
export async function findSentBets(
  { sentAt, bets, known: knownBefore }: SentBets,
  isSendingSame = () => false,
): Promise<BetHistoryCard[] | undefined> {
  const knownToPlayer = known;
  const pages = await Promise.all(['open', 'settled'].map((status) => readBetsSince(status, sentAt - CLOCK_MS)));
  if (isSendingSame()) throw new Error('Bets like these are on their way');
  // The oldest first, as they were sent: two of them may look the same.
  const left = pages
    .flat()
    .filter(({ id }) => !knownToPlayer.has(id) && !knownBefore.includes(id))
    .reverse();
  const missing: typeof bets = [];
  const cards = bets.flatMap((bet) => {
    const at = left.findIndex((card) => isCardOf(card, bet));
    if (at < 0) missing.push(bet);
    return at < 0 ? [] : left.splice(at, 1);
  });
  // The back-end takes all bets of a request or none.
  if (missing.length === 0) {
    for (const { id } of cards) knownToPlayer.set(id, platformNow());
    return cards;
  }
  if (missing.some((bet) => left.some((card) => isCardOf(card, bet) === undefined))) {
    throw new Error('A card leaves open whether it is the bet');
  }
  return undefined;
}
