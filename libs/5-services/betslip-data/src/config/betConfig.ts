import { queryClient } from '@varantis/sportsbook-shared';

import { betslipKeys } from '../bets/betslipKeys';
import type { BetConfigResponse } from '../bets/records/settings';

/** The operator's rules for bets in the player's state or province. */
type BetConfig = BetConfigResponse;

const getDefaultBetConfig = (): BetConfig => ({
  defaultBetLimits: { maxBet: 500000, maxWin: 1000000 },
  betReferralEnabled: false,
  minTotalStake: 10,
  betTax: null,
  cashoutMappings: null,
  jurisdictionTooltipDescription: null,
  retailBetsTooltipDescription: null,
});

const getBetConfigFromCache = (): BetConfig | null => queryClient.getQueryData<BetConfig>(betslipKeys.config()) ?? null;

/** The default one until the operator's has arrived. */
export const getBetConfig = (): BetConfig => getBetConfigFromCache() ?? getDefaultBetConfig();

export const setCachedConfig = (config: BetConfig): void => {
  queryClient.setQueryData(betslipKeys.config(), config);
};
