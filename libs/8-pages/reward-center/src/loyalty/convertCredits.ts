import { ApiGatewayClient } from '@varantis/core-networking';
import { platformNow } from '@varantis/platform';
import { announceSpending, spendCredits, type SpendingOutcome } from '@varantis/reward-center-data/creditSpending';
import { getSessionHeaders } from '@varantis/reward-center-data/growth';
import { getTransferUrl } from '@varantis/reward-center-data/loyalty';
import { z } from 'zod';

const AnswerSchema = z.object({ remainingRewardCreditBalance: z.number() });

/**
 * Turns reward credits into casino bonus cash. Whoever left the page and comes back to press again is told what
 * became of the first press.
 */
export async function convertCredits(credits: number): Promise<SpendingOutcome> {
  const wish = { on: 'casinoBonusCash', credits, wishedAt: new Date(platformNow()).toISOString() } as const;
  const outcome = await spendCredits(wish, async () => {
    const headers = { ...getSessionHeaders(), 'Content-Type': 'application/json' };
    const body = JSON.stringify({ rewardCreditAmount: credits });
    const response = await ApiGatewayClient.post(getTransferUrl(), body, headers);
    return { remaining: AnswerSchema.parse(await response.json()).remainingRewardCreditBalance };
  });
  if (outcome.request.on === wish.on) return outcome;
  // A purchase in the shop was still open, and nothing was converted.
  announceSpending(outcome);
  return { state: 'left', request: outcome.request };
}
