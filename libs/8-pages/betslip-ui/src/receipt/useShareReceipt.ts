/*
 * Holds the share state of a receipt: the bet with its finished message, the id being worked on,
 * and whether the last attempt failed. `share` turns a card into a full bet record, awaits its
 * message, and then sets either the shared bet or the failure.
 */
import type { BetHistoryCard } from '@varantis/betslip-data/bets';
import { placeWagerStore$ } from '@varantis/betslip-data/store';
import { brandName } from '@varantis/core-buildtime-config';
import { platformNow } from '@varantis/platform';
import { useState } from 'react';
import { makeShareMessage } from './makeShareMessage';
import { type ReceiptCard, toSharedBet } from './shareRecord';

interface SharedBet {
  bet: BetHistoryCard;
  message: string;
}

/** Makes a placed bet's link; the drawer opens once there is one. */
export function useShareReceipt() {
  const [shared, setShared] = useState<SharedBet | null>(null);
  const [busyId, setBusyId] = useState<string | null>(null);
  const [hasFailed, setHasFailed] = useState(false);

  async function share(card: ReceiptCard): Promise<void> {
    const bet = toSharedBet(card, new Date(platformNow()));
    // Equals `cardId(card)`, which is how the receipt finds the ticket to show as loading.
    setBusyId(bet.id);
    setHasFailed(false);
    // Never rejects, so the busy id is cleared below without a `finally`.
    const message = await makeShareMessage({
      betType: card.betType,
      deepLink: card.deepLink,
      selectionIds: card.selectionIds,
      isSettled: false,
      requestedLines: placeWagerStore$.receipt.peek()?.requestedLines,
      defaultMessage: `I just placed this bet on ${brandName} - get in on the action too!`,
    });
    if (message !== null) setShared({ bet, message });
    setHasFailed(message === null);
    setBusyId(null);
  }

  return { shared, busyId, hasFailed, share, closeShare: () => setShared(null) };
}
