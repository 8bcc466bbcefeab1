/*
 * Sends the request that makes a player a member, measures how long it takes, and has the rewards
 * data refreshed once it has worked. An error from the request isn't final: the rewards are read
 * again, and the mutation fails only if that gives nothing.
 */
import { useMutation } from '@tanstack/react-query';
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient, expectOwnAnswer, pathSegment } from '@varantis/core-networking';
import { getExternalId } from '@varantis/reward-center-data/growth';
import { buildRewardsUrl, getVarantisRewards, invalidateVarantisRewards } from '@varantis/reward-center-data/loyalty';

const TIMING = 'varantis_rewards_opt_in';

async function optIn(): Promise<void> {
  monitoring.startTiming(TIMING, { domain: DOMAIN.REWARDS, screen: 'rewards' });
  try {
    const externalId = getExternalId();
    // Thrown inside the outer `try`, so the timing that has already started is ended as a failure.
    if (!externalId) throw new Error('No session token available for rewards opt-in');
    const url = buildRewardsUrl(`accounts/${pathSegment(externalId)}/rewardsOptIn`);
    try {
      const headers = { PlayerId: externalId, 'X-Platform-Type': 'M' };
      await expectOwnAnswer(await ApiGatewayClient.post(url, undefined, headers));
    } catch (error) {
      // The answer may be lost of a request that was carried out.
      if (!(await getVarantisRewards().catch(() => null))) throw error;
    }
    monitoring.endTiming(TIMING, { result: 'Success' });
  } catch (error) {
    const failureReason = error instanceof Error ? error.message : String(error);
    monitoring.endTiming(TIMING, { result: 'Failure', failureReason });
    // Passed on so that the mutation counts as failed and `onSuccess` doesn't run.
    throw error;
  }
}

/** Makes the player a member. Joining twice changes nothing. */
export const useRewardsOptIn = () => useMutation({ mutationFn: optIn, onSuccess: invalidateVarantisRewards });
