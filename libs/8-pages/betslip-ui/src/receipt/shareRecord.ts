import type { BetHistoryCard, BetHistoryLeg } from '@varantis/betslip-data/bets';

/** A card of a receipt. Older back-ends name its id `betId`. */
export type ReceiptCard = Partial<BetHistoryCard> & { betId?: string | null };

export const cardId = (card: ReceiptCard): string => card.id ?? card.betId ?? '';

/** The bet as the share drawer, which also serves My Bets, takes it. */
export function toSharedBet(card: ReceiptCard, now: Date): BetHistoryCard {
  const { betSubtitle } = card;
  return {
    id: cardId(card),
    universe: card.universe,
    betTitle: card.betTitle ?? null,
    betSubtitle: betSubtitle ?? null,
    betType: card.betType ?? 'straight',
    wagerType: 'real',
    totalStake: card.totalStake ?? 0,
    potentialReturns: card.potentialReturns ?? 0,
    toWin: card.toWin ?? null,
    price: card.price ?? null,
    placedAt: now.toISOString(),
    selectionMetadata: betSubtitle ? { marketName: betSubtitle.split(' | ')[0] } : null,
    eventMetadata: card.eventMetadata ?? null,
    parlayLegs: card.parlayLegs ?? [],
    superParlayLegs: card.superParlayLegs ?? [],
  };
}

export interface SharedLeg {
  id: string;
  text: string;
  /** Its match, where the legs are of several. */
  eventName?: string | null;
  result: BetHistoryLeg['result'];
}

/** The legs of a same-game parlay inside a super parlay count one by one. */
export function sharedLegs(bet: BetHistoryCard | null | undefined): SharedLeg[] {
  const groups = bet?.superParlayLegs ?? [];
  const legs =
    groups.length > 0
      ? groups.flatMap((group) => (group.parlayLegs?.length ? group.parlayLegs : [group]))
      : (bet?.parlayLegs ?? []);
  const isOneEvent = legs.every((leg) => leg.eventMetadata?.eventId === legs[0]?.eventMetadata?.eventId);
  return legs.map(({ title, selectionMetadata, eventMetadata, result }, index) => ({
    id: selectionMetadata?.selectionId ?? String(index),
    text: [title ?? 'Selection', selectionMetadata?.marketName].filter(Boolean).join(' | '),
    eventName: isOneEvent ? undefined : eventMetadata?.eventName,
    result,
  }));
}
