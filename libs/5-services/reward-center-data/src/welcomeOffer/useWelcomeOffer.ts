import { useQuery } from '@tanstack/react-query';
import { useCashierStore } from '@varantis/cashier/store';
import { useAuthState } from '@varantis/core-auth';
import { useWelcomeOfferFlag } from '@varantis/feature-flags';
import { platformNow } from '@varantis/platform';
import { useState } from 'react';
import { welcomeOfferCampaignQuery, welcomeOfferStatusQuery } from './client';
import { WelcomeOfferCampaignResponseSchema, WelcomeOfferStatusResponseSchema } from './records';

const DAY_MS = 86_400_000;

// Nothing may be missing: half an offer is not shown.
const readStatus = (body: unknown) => WelcomeOfferStatusResponseSchema.parse(body);
const readCampaign = (body: unknown) => WelcomeOfferCampaignResponseSchema.parse(body);

/** The last moment at which the offer can be used; none for a claim without a date. */
export function claimEndsAt(claimedAt: string | undefined, daysToClaimOffer: number): number | undefined {
  const claimed = new Date(claimedAt ?? '');
  if (Number.isNaN(claimed.getTime())) return undefined;
  // Days of the calendar: one of them may have 23 hours.
  claimed.setDate(claimed.getDate() + daysToClaimOffer);
  return claimed.getTime();
}

/** Begun days until then, and 0 when it has passed. */
export const daysUntil = (time: number | undefined, now: number): number =>
  time === undefined ? 0 : Math.max(0, Math.ceil((time - now) / DAY_MS));

/** When the last answer came, by the platform's clock. One that equals the answer before it counts as well. */
function useReadAt(dataUpdatedAt: number): number {
  const [read, setRead] = useState(() => ({ dataUpdatedAt, at: platformNow() }));
  if (read.dataUpdatedAt !== dataUpdatedAt) setRead({ dataUpdatedAt, at: platformNow() });
  return read.at;
}

/** The offer among the promotions of a player who has neither paid in nor bet yet. */
export function useWelcomeOffer() {
  const { isAuthenticated, user } = useAuthState();
  const isOffered = useWelcomeOfferFlag();
  const hasCompletedDeposit = useCashierStore((state) => state.hasCompletedDeposit);

  const statusQuery = useQuery({
    ...welcomeOfferStatusQuery(user?.id),
    enabled: isAuthenticated && isOffered,
    select: readStatus,
  });
  const readAt = useReadAt(statusQuery.dataUpdatedAt);
  const status = isAuthenticated && isOffered ? statusQuery.data : undefined;
  const promoCode = status?.shouldFetchWelcomeOffer ? status.promoCode : '';
  const campaignQuery = useQuery({
    ...welcomeOfferCampaignQuery(promoCode, user?.id),
    enabled: promoCode !== '',
    select: readCampaign,
  });
  const campaign = promoCode === '' ? undefined : campaignQuery.data;

  const endsAt = claimEndsAt(status?.claimedAt, campaign?.registrationData.daysToClaimOffer ?? 0);
  // As of the moment the answer was read: the card doesn't vanish while it is looked at.
  const isClaimOpen = endsAt !== undefined && status !== undefined && readAt <= endsAt;
  const hasDeposited = Boolean(status?.hasMadeFirstTimeDeposit) || hasCompletedDeposit;
  return {
    showWelcomeOffer: isClaimOpen && !hasDeposited && !status?.hasMadeFirstTimeBet,
    primaryCtaText: hasDeposited ? 'Bet Now' : 'Deposit Now',
    status,
    campaign,
    isLoading: statusQuery.isLoading || campaignQuery.isLoading,
    isError: statusQuery.isError || campaignQuery.isError,
  };
}
