import { isCoolingOff$, openDepositImperative } from '@varantis/cashier/open';
import { useAuthState } from '@varantis/core-auth';
import { useIsKycLoading, useIsKycVerified } from '@varantis/core-kyc/store';
import {
  useIsOptInOpen,
  useOptInToSportsbookPromotion,
  type SportsbookPromotion,
} from '@varantis/reward-center-data/promotions';
import { rewardCenter$, useRewardRoutes } from '@varantis/reward-center-data/routes';
import { useValue } from '@varantis/state';
import { useRouter } from 'expo-router';
import { useRef } from 'react';
import { getTokenStep, getTokenType, isBonusPromo, stepsOf } from './ctaType';
import { sheetRouter } from '../sheet/sheetRouter';
import { strategies, type PromoCtaContext } from './strategies';

interface PromoCta {
  text: string;
  disabled: boolean;
  onPress: () => void;
}

/** The rewards tab that shows, and the filter chosen in it, for reports. */
export function useRewardTabs(): { primary_tab: string; secondary_tab?: string } {
  const { activeTabId, activeBonusFilter, activePromotionFilter } = useValue(rewardCenter$);
  const filters: Record<string, string | undefined> = {
    bonuses: activeBonusFilter,
    promotions: activePromotionFilter,
  };
  return { primary_tab: activeTabId, secondary_tab: filters[activeTabId] };
}

/** The button of a promotion, on its card or in its sheet. Nothing when there is nothing to do. */
export function usePromoCta(promo: SportsbookPromotion, place: 'card' | 'sheet'): PromoCta | undefined {
  const isPromoCard = place === 'card';
  const router = useRouter();
  const { isAuthenticated } = useAuthState();
  const optIn = useOptInToSportsbookPromotion();
  const isUnderWay = useRef(false);
  const isCoolingOff = useValue(isCoolingOff$);
  const tokenStep = getTokenStep(stepsOf(promo));
  const ownRouter = isPromoCard
    ? {
        navigate: (path: string) => router.navigate(path),
        replace: (path: string) => router.replace(path),
      }
    : sheetRouter(router);

  function join(campaignId: string) {
    // A second press can come before the button is drawn as disabled.
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    optIn.mutate(campaignId, { onSettled: () => (isUnderWay.current = false) });
  }

  const isVerified = useIsKycVerified();
  const isStatusUnknown = useIsKycLoading();
  const context: PromoCtaContext = {
    isPromoCard,
    isAuthenticated,
    // No status yet is no reason to send a player to their verification: the service decides.
    isKycVerified: isVerified || isStatusUnknown,
    isOptingIn: useIsOptInOpen(promo.campaign_id) || optIn.isPending,
    hasOptedIn: Boolean(promo.opt_in_status?.customer_opted_in),
    isBonusPromo: isBonusPromo(tokenStep),
    tokenType: getTokenType(tokenStep),
    token: promo.token ?? undefined,
    location: isPromoCard ? 'promotions' : 'promotion details',
    ...useRewardTabs(),
    router: ownRouter,
    routes: useRewardRoutes(),
    // The sheet's router closes it with the same step that leads on.
    dismissDetailSheet: (then) => then(),
    // The login lies over the sheet, and gives it back.
    persistAndHideForLogin: (then) => then(),
    optInCallback: join,
    openRegistration: (code) => ownRouter.navigate(`/registration${code ? `?bc=${encodeURIComponent(code)}` : ''}`),
    openDeposit: () => void openDepositImperative('ACCOUNT'),
  };
  const strategy = strategies.find(({ matches }) => matches(promo, context));
  // A break from betting takes every invitation to play along.
  if (!strategy || isCoolingOff) return undefined;
  return {
    text: strategy.text(promo, context),
    disabled: strategy.disabled(promo, context),
    onPress: () => strategy.action(promo, context),
  };
}
