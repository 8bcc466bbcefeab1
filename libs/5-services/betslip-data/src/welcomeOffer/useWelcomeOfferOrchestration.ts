import { useQuery } from '@tanstack/react-query';
import { useCashierStore } from '@varantis/cashier/store';
import { useAuthState } from '@varantis/core-auth';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { DOMAIN } from '@varantis/core-monitoring';
import { safeParse } from '@varantis/core-networking';
import { useWelcomeOfferFlag } from '@varantis/feature-flags';
import { welcomeOfferCampaignQuery, welcomeOfferStatusQuery } from '@varantis/reward-center-data/welcomeOffer';
import { batch, observe } from '@varantis/state';
import { useEffect } from 'react';
import { bonusSummary$ } from '../bonuses/operations';
import { invalidateWelcomeOffer } from './afterChanges';
import { WelcomeOfferCampaignResponseSchema, WelcomeOfferStatusResponseSchema } from './records';
import {
  cancelWelcomeOfferForBonus,
  hydrateFromCampaign,
  hydrateFromStatus,
  resetWelcomeOffer,
  restoreWelcomeOfferOnBonusClear,
  transitionWelcomeOffer,
  welcomeOfferStore$,
} from './welcomeOfferStore';

const readStatus = (body: unknown) =>
  safeParse(WelcomeOfferStatusResponseSchema, body, 'WelcomeOfferStatusResponseSchema', DOMAIN.BETTING);
const readCampaign = (body: unknown) =>
  safeParse(WelcomeOfferCampaignResponseSchema, body, 'WelcomeOfferCampaignResponseSchema', DOMAIN.BETTING);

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
function useWelcomeOfferOrchestration(enabled = true): { invalidate: () => void } {
  const { isAuthenticated, user } = useAuthState();
  const { jurisdictionCode } = useCurrentJurisdiction();
  const isActive = enabled && isAuthenticated;
  const { data: status } = useQuery({
    ...welcomeOfferStatusQuery(user?.id),
    enabled: isActive && Boolean(jurisdictionCode),
    select: readStatus,
  });
  const promoCode = isActive && status?.shouldFetchWelcomeOffer ? (status.promoCode ?? '') : '';
  const { data: campaign } = useQuery({
    ...welcomeOfferCampaignQuery(promoCode, user?.id),
    enabled: promoCode !== '',
    select: readCampaign,
  });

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
