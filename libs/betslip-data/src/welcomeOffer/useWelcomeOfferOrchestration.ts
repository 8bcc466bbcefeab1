import { useQuery } from '@tanstack/react-query';
import { useCashierStore } from '@varantis/cashier/store';
import { useAuthState } from '@varantis/core-auth';
import { getBrand, getRuntimeEnv, pamApiOrigin } from '@varantis/core-buildtime-config';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { useWelcomeOfferFlag } from '@varantis/feature-flags';
import { batch, observe } from '@varantis/state';
import { useEffect } from 'react';
import { betslipKeys } from '../bets/betslipKeys';
import { bonusSummary$ } from '../bonuses/operations';
import { invalidateWelcomeOffer } from './afterChanges';
import { fetchWelcomeOfferCampaign, fetchWelcomeOfferStatus, setWelcomeOfferGrowthBase } from './welcomeOfferApi';
import {
  cancelWelcomeOfferForBonus,
  hydrateFromCampaign,
  hydrateFromStatus,
  resetWelcomeOffer,
  restoreWelcomeOfferOnBonusClear,
  transitionWelcomeOffer,
  welcomeOfferStore$,
} from './welcomeOfferStore';

const MINUTE = 60_000;

/** Only Ontario counts as Canadian here, and the service knows it by a longer name. */
export function welcomeOfferGrowthBase(jurisdictionCode: string): string {
  const [country, location] = jurisdictionCode === 'on' ? ['ca', 'ca-on'] : ['us', jurisdictionCode];
  const brand = getBrand() === 'brockfield-nevada' ? 'bq' : 'vrn';
  const origin = pamApiOrigin(getRuntimeEnv()) ?? '';
  return `${origin}/regions/${country}/locations/${location}/brands/${brand}/gw/growth`;
}

const useWelcomeOfferStatusQuery = (enabled = true) =>
  useQuery({
    queryKey: betslipKeys.welcomeOfferStatus(),
    queryFn: fetchWelcomeOfferStatus,
    enabled,
    staleTime: 5 * MINUTE,
  });

const useWelcomeOfferCampaignQuery = (promoCode: string | undefined) =>
  useQuery({
    queryKey: betslipKeys.welcomeOfferCampaign(promoCode ?? ''),
    queryFn: () => fetchWelcomeOfferCampaign(promoCode ?? ''),
    enabled: Boolean(promoCode),
    staleTime: 30 * MINUTE,
  });

/** Other bonuses come and go in many ways, such as with their selection: the offer follows what is on the betslip. */
const followBonuses = () =>
  observe(() => {
    const state = welcomeOfferStore$.state.get();
    if (state !== 'available' && state !== 'cancelled') return;
    const { hasBonusOnAnySelection, hasFreebetOnAnySelection, hasRewardCreditsOnAnySelection } = bonusSummary$.get();
    if (hasBonusOnAnySelection || hasFreebetOnAnySelection || hasRewardCreditsOnAnySelection)
      cancelWelcomeOfferForBonus();
    else restoreWelcomeOfferOnBonusClear();
  });

/** Fills the store for whoever is logged in. Mounted once: a second one would undo what the betslip has changed. */
export function useWelcomeOfferOrchestration(enabled = true): { invalidate: () => void } {
  const { isAuthenticated } = useAuthState();
  const { jurisdictionCode } = useCurrentJurisdiction();
  const isActive = enabled && isAuthenticated;
  const base = isActive && jurisdictionCode ? welcomeOfferGrowthBase(jurisdictionCode) : undefined;
  // Before the queries, whose first request may start with this render.
  if (base) setWelcomeOfferGrowthBase(base);

  const { data: status } = useWelcomeOfferStatusQuery(Boolean(base));
  const promoCode = isActive && status?.shouldFetchWelcomeOffer ? (status.promoCode ?? undefined) : undefined;
  const { data: campaign } = useWelcomeOfferCampaignQuery(promoCode);

  useEffect(() => {
    // One change: in between, the offer would stand there without its words.
    batch(() => {
      if (!isActive) resetWelcomeOffer();
      else if (status) hydrateFromStatus(status);
    });
  }, [isActive, status]);
  useEffect(() => {
    if (isActive && campaign) hydrateFromCampaign(campaign);
  }, [isActive, campaign]);
  return { invalidate: invalidateWelcomeOffer };
}

/** Keeps the welcome offer in step with the player, their first deposit and their betslip. */
export function WelcomeOfferSync(): null {
  const { invalidate } = useWelcomeOfferOrchestration(useWelcomeOfferFlag());
  const hasDeposited = useCashierStore(({ hasCompletedDeposit }) => hasCompletedDeposit);
  useEffect(() => {
    if (!hasDeposited) return;
    transitionWelcomeOffer('FTD_CONFIRMED');
    invalidate();
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, [hasDeposited]);
  useEffect(followBonuses, []);
  return null;
}
