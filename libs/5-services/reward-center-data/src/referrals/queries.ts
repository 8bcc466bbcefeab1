/*
 * Offers the referral campaign, the player's referral status and the entry banner as React Query
 * hooks. Their keys are built with the user's id. The status gets its award milestones while it is
 * being fetched, so readers find them in the cache.
 */
import { useQuery } from '@tanstack/react-query';
import { useAuthState } from '@varantis/core-auth';
import { useCustomerReferralEntryFlag, useCustomerReferralFlag } from '@varantis/feature-flags';
import { playerScope } from '@varantis/platform';
import { REQUEST_RULES } from '@varantis/sportsbook-shared/queries';

import { rewardCenterQueryKeys } from '../growth/queryKeys';
import { addAwardMilestones } from './presentation';
import { getReferralBanner, getReferralCampaign, getReferralStatus } from './requests';

const keys = rewardCenterQueryKeys.referral;

/** How inviting friends works, as editors describe it. */
export function useReferralCampaign() {
  const { user } = useAuthState();
  return useQuery({ ...REQUEST_RULES, queryKey: keys.campaign(user?.id), queryFn: getReferralCampaign });
}

/** The player's own code, and how far each friend has come. */
export function useReferralStatus() {
  const { user, isAuthenticated } = useAuthState();
  return useQuery({
    ...REQUEST_RULES,
    queryKey: keys.status(user?.id),
    // Adding the awards here does it once per fetch. In a component or a `select` on top of this,
    // they would be added twice.
    queryFn: async () => addAwardMilestones(await getReferralStatus()),
    enabled: isAuthenticated,
  });
}

/**
 * Both flags must be on before the banner is fetched. Mounting another reader doesn't fetch it
 * again, even when the data is stale.
 */
export function useReferralBanner() {
  const { user } = useAuthState();
  const isOffered = useCustomerReferralFlag();
  const hasBanner = useCustomerReferralEntryFlag();
  return useQuery({
    queryKey: keys.banner(user?.id),
    queryFn: getReferralBanner,
    enabled: isOffered && hasBanner,
    refetchOnMount: false,
  });
}

export function useReferralEntryBannerVisible(): boolean {
  const { isAuthenticated } = useAuthState();
  const { data } = useReferralBanner();
  return isAuthenticated && data?.entries[0] !== undefined;
}

// Runs when this module is first imported, not when a hook mounts.
playerScope.register({ name: 'referrals', keys: [['referral']] });
