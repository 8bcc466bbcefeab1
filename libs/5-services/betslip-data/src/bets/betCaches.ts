import type { QueryKey } from '@tanstack/react-query';
import { queryClient } from '@varantis/sportsbook-shared';

import { betPrefixes } from './betslipKeys';

const { myBets, settledBets, globalMyBets, globalSettledBets, globalBetStats } = betPrefixes;

const createHandle = (keys: readonly QueryKey[]) => ({
  /** Observed lists load again from their first page. */
  reset(): void {
    for (const queryKey of keys) void queryClient.resetQueries({ queryKey });
  },
});

// The statistics come first, because lists take their bets from them.
const openBetsCache = createHandle([globalBetStats, myBets, globalMyBets]);
const settledBetsCache = createHandle([globalSettledBets, settledBets]);

export const useOpenBetsCache = () => openBetsCache;
export const useSettledBetsCache = () => settledBetsCache;
