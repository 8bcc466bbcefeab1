import { ROUTES } from '@varantis/sportsbook-shared';
import { useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

/** A page opened with "?referral=invite" leads on to the friends' referrals. */
export function useReferralInvite(): void {
  const router = useRouter();
  const { referral } = useLocalSearchParams();
  const invite = useEffectEvent(() => {
    // Whoever comes back stays on the page.
    router.setParams({ referral: undefined });
    router.navigate(ROUTES.PROMOS_REFER.path());
  });
  useEffect(() => {
    if (referral === 'invite') invite();
  }, [referral]);
}
