import { platformNow } from '@varantis/platform';

import type { PlacementBet } from '../api';
import { extractRequestedLinesFromSelections, type BetHistoryCard } from '../bets';
import type { StraightModel } from '../store/models';
import { placeWagerStore$, setPlacementState } from '../store/placeWagerStore';
import { welcomeOfferOnBet } from '../welcomeOffer/welcomeOfferStore';
import { afterBetsPlaced } from './afterBetsPlaced';
import { completeReceiptCards, getBetIds, transformPlacementToReceipt, type PlacedBets } from './receiptCards';
import { noteKnownBets } from './sentBets';

/** The bet is placed: a card that can't be completed is shown as it came. */
function complete(cards: BetHistoryCard[], sent: readonly PlacementBet[], straights: readonly StraightModel[]) {
  try {
    return completeReceiptCards(cards, sent, straights);
  } catch {
    return cards;
  }
}

/** The welcome offer goes with bets for the player's own money alone. */
const isPlain = ({ campaignId, freebetTokens, rewardCreditsPerLine }: PlacementBet) =>
  !campaignId && !freebetTokens && !rewardCreditsPerLine;

interface Receipt {
  placed: PlacedBets;
  /** As they were sent, if they were placed unchanged. */
  sent?: readonly PlacementBet[];
  straights: readonly StraightModel[];
  /** Asked once the cards are there: the player may have left meanwhile. */
  isUnderWay: () => boolean;
}

/** Bets that the player was not sure of: their list has the cards already. */
export function showPlacedCards(cards: BetHistoryCard[]): void {
  const betIds = cards.map(({ id }) => id);
  placeWagerStore$.receipt.set({
    betId: betIds[0],
    betIds,
    receiptCards: cards,
    placedAt: new Date(platformNow()).toISOString(),
  });
  setPlacementState('placedSuccess');
  afterBetsPlaced(betIds);
}

/** Ends a placement with its receipt. Returns the ids of the bets, or nothing when the player has left. */
export async function showReceipt({
  placed,
  sent = [],
  straights,
  isUnderWay,
}: Receipt): Promise<string[] | undefined> {
  if (isUnderWay()) noteKnownBets(getBetIds(placed.bets));
  const cards = await transformPlacementToReceipt(placed);
  if (!isUnderWay()) return undefined;
  const betIds = getBetIds(placed.bets.length > 0 ? placed.bets : cards);
  placeWagerStore$.receipt.set({
    betId: betIds[0],
    betIds,
    correlationId: placed.correlationId ?? undefined,
    receiptCards: complete(cards, sent, straights),
    placedAt: new Date(platformNow()).toISOString(),
    welcomeOffer: sent.every(isPlain) ? welcomeOfferOnBet() : undefined,
    requestedLines: extractRequestedLinesFromSelections(straights),
  });
  setPlacementState('placedSuccess');
  afterBetsPlaced(betIds);
  return betIds;
}
