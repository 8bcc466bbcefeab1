import { isCashingOut } from '@varantis/betslip-data/cashout';
import { usePlayableCashBalanceInCents } from '@varantis/core-auth';
import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState } from 'react-native';

import type { BetsQuery } from './BetsList';

/** Legs are decided and bets are settled while the player looks on, and nothing is pushed for it. */
const EVERY_MS = 60_000;

/** Asks again for a list that someone looks at: on their return, when a payout arrives, and open bets each minute. */
export function useFreshBets(query: BetsQuery, isFocused: boolean, areOpen = true): void {
  const balance = usePlayableCashBalanceInCents();
  const last = useRef({ balance, isFocused });
  const refresh = useEffectEvent((isNews = false) => {
    const isWanted = AppState.currentState === 'active' && !query.isPending && !isCashingOut();
    // An answer on its way may be from before the payout. A further page is left to arrive.
    if (isWanted) void query.refetch({ cancelRefetch: isNews && !query.isFetchingNextPage });
  });
  useEffect(() => {
    const { current: before } = last;
    const hasBalanceChanged = before.balance !== null && before.balance !== balance;
    last.current = { balance, isFocused };
    if (!isFocused) return undefined;
    if (hasBalanceChanged || !before.isFocused) refresh(hasBalanceChanged);
    if (!areOpen) return undefined;
    const timer = setInterval(() => refresh(), EVERY_MS);
    return () => clearInterval(timer);
  }, [balance, isFocused, areOpen]);
}
