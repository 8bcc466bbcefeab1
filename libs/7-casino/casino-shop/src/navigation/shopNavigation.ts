import { messageBus, routeStateTopic } from '@varantis/core-data-stream';
import { ROUTES } from '@varantis/sportsbook-shared';
import { router } from 'expo-router';
import { z } from 'zod';

import type { BonusType } from '../topics';

export const ShopNavigationConfigSchema = z.object({
  landingPath: z.string(),
  /** Where credits become casino bonus cash. */
  bonusCashPath: z.string(),
  spinsListPath: z.string(),
  /** With "[bonusType]" and "[bonusId]" in it. */
  selectionPath: z.string(),
  forYouPath: z.string(),
  /** The loyalty page without the shop. */
  moreVarantisPath: z.string(),
});

export type ShopNavigationConfig = z.infer<typeof ShopNavigationConfigSchema>;

const rewards = ROUTES.PROMOS.path();

export const sbkShopNavigationConfig: ShopNavigationConfig = {
  landingPath: `${rewards}/varantis-rewards`,
  bonusCashPath: `${rewards}/varantis-rewards/bonus-cash`,
  spinsListPath: `${rewards}/varantis-rewards/spins`,
  selectionPath: `${rewards}/varantis-rewards/selection/[bonusType]/[bonusId]`,
  forYouPath: rewards,
  moreVarantisPath: `${rewards}/varantis-rewards?view=legacy`,
};

const LONGEST_WAY_BACK_MS = 1_000;

/** In a browser going back takes a moment, and a page opened meanwhile would be lost. */
function whenPageHasChanged(work: () => void): void {
  const from = messageBus.last(routeStateTopic)?.pathname;
  let isDone = false;
  const finish = () => {
    if (isDone) return;
    isDone = true;
    clearTimeout(timer);
    unsubscribe();
    work();
  };
  const timer = setTimeout(finish, LONGEST_WAY_BACK_MS);
  // The topic first tells the page that is open.
  const unsubscribe = messageBus.on(routeStateTopic, ({ pathname }) => {
    if (pathname !== from) setTimeout(finish);
  });
}

export function createShopNavigationService(navigation: ShopNavigationConfig) {
  const goTo = (path: string) => router.navigate(path);
  // Back to that page where it lies below, or else in place of this one: no way back leads into a finished purchase.
  const leaveFor = (path: string) => router.dismissTo(path);
  const navigateBack = () => {
    if (router.canGoBack()) router.back();
    else router.replace(navigation.landingPath);
  };
  return {
    /** Whether the player sees a page below the shop's first one, and not another tab or a page above them all. */
    isShown(): boolean {
      const shown = messageBus.last(routeStateTopic)?.pathname;
      return shown === undefined || shown.startsWith(`${navigation.landingPath}/`);
    },
    navigateToLanding: () => leaveFor(navigation.landingPath),
    navigateToBonusCash: () => goTo(navigation.bonusCashPath),
    navigateToSpinsList: () => goTo(navigation.spinsListPath),
    navigateToSelection: (bonusType: BonusType, bonusId: string) =>
      goTo(
        navigation.selectionPath
          .replace('[bonusType]', () => encodeURIComponent(bonusType))
          .replace('[bonusId]', () => encodeURIComponent(bonusId)),
      ),
    navigateToMoreVarantis: () => leaveFor(navigation.moreVarantisPath),
    navigateToForYou: () => leaveFor(navigation.forYouPath),
    navigateBack,
    /** One page back, and then what opens another one. */
    navigateBackAndThen(work: () => void): void {
      whenPageHasChanged(work);
      navigateBack();
    },
  };
}

export type ShopNavigationService = ReturnType<typeof createShopNavigationService>;
