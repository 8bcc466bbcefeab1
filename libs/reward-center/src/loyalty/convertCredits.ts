import { ApiGatewayClient, createOutcomes, type Outcome } from '@varantis/core-networking';
import { getExternalId, getSessionHeaders, rewardCenterQueryKeys } from '@varantis/reward-center-data/growth';
import {
  getTransferUrl,
  invalidateVarantisRewards,
  readRewardCredits,
  VARANTIS_REWARDS_ACCOUNT_QUERY_KEY as ACCOUNT,
  type VarantisRewardsAccount,
} from '@varantis/reward-center-data/loyalty';
import { queryClient } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { showToast } from '@varantis/ui/Toast';
import { z } from 'zod';
import { formatCreditsInDollars } from './credits';

const AnswerSchema = z.object({ remainingRewardCreditBalance: z.number() });
const RequestSchema = z.object({ credits: z.number(), balanceBefore: z.number() });
type Request = z.infer<typeof RequestSchema>;

export interface Conversion {
  credits: number;
  remaining: number;
}

/** The service takes each request as a new wish, so there is one at a time. */
const KEY = 'credits';

/** Header, cards and casino follow the cached account at once. */
function showOutcome(outcome: Outcome<Request, Conversion>): void {
  if (outcome.state === 'left') return;
  if (outcome.state === 'done') {
    const { remaining } = outcome.result;
    queryClient.setQueryData<VarantisRewardsAccount>(
      ACCOUNT,
      (account) => account && { ...account, rewardCreditBalance: remaining },
    );
    void queryClient.invalidateQueries({ queryKey: rewardCenterQueryKeys.casinoBonusBalance.allCachedUsers });
  } else {
    // Some of the credits may have been spent on another device.
    invalidateVarantisRewards();
  }
}

/** For a player who has gone on to something else. */
export function announceOutcome(outcome: Outcome<Request, Conversion>): void {
  const worth = formatCreditsInDollars(outcome.request.credits);
  if (outcome.state === 'done') showToast(`${worth} was added to your Casino Bonus Cash.`);
  else if (outcome.state === 'failed') showToast('Your Reward Credits were not redeemed. You still have them.');
}

const conversions = createOutcomes<Request, Conversion>({
  name: 'credit-conversion',
  request: RequestSchema,
  owner: () => getExternalId() || undefined,
  mayTakeMs: 90_000,
  async readRecord({ credits, balanceBefore }) {
    const remaining = await readRewardCredits();
    return remaining <= balanceBefore - credits ? { done: { credits, remaining } } : undefined;
  },
  onLateOutcome(outcome) {
    showOutcome(outcome);
    announceOutcome(outcome);
  },
});

/** Goes on with a conversion whose answer was lost before the app was closed. */
export const resumeConversion = (): void => void conversions.resume();

/** Where the conversion stands that has no outcome yet. Until it has one, there is no other. */
export const useOpenConversion = () => useValue(() => conversions.open$[KEY]!.get()?.state);

/**
 * Turns reward credits into casino bonus cash. Whoever left the page and comes back to press again is told what
 * became of the first press.
 */
export async function convertCredits(credits: number): Promise<Outcome<Request, Conversion>> {
  // Asked anew: if the answer to the conversion is lost, credits that were spent on another device would pass for it.
  const balanceBefore = await readRewardCredits();
  const outcome = await conversions.send(KEY, { credits, balanceBefore }, async () => {
    const headers = { ...getSessionHeaders(), 'Content-Type': 'application/json' };
    const body = JSON.stringify({ rewardCreditAmount: credits });
    const response = await ApiGatewayClient.post(getTransferUrl(), body, headers);
    return { credits, remaining: AnswerSchema.parse(await response.json()).remainingRewardCreditBalance };
  });
  showOutcome(outcome);
  return outcome;
}
