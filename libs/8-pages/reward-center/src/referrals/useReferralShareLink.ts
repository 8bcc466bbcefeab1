import { getBrand } from '@varantis/core-buildtime-config';
import { BRAND_REFERRAL_URLS } from '@varantis/global-header';
import { useReferralStatus } from '@varantis/reward-center-data/referrals';

/** The player's own invitation: the brand's referral page, with their code for the friend's registration. */
export function useReferralShareLink() {
  const { data, isLoading, isError } = useReferralStatus();
  const referralCode = data?.referralCode || undefined;
  const page = BRAND_REFERRAL_URLS[getBrand()] ?? BRAND_REFERRAL_URLS['varantis-sportsbook'];
  return { shareLink: referralCode && `${page}?AR=${referralCode}`, referralCode, isLoading, isError };
}
