import { useFlag } from '@varantis/feature-flags';
import { REWARD_ROUTES } from '@varantis/reward-center-data/routes';
import { router } from 'expo-router';
import { z } from 'zod';

import { createViewFeature } from '../runner/features';
import { createW2GMachine } from './noticeMachine';
import { createW2GStore } from './noticeStore';
import { type BannerAnimation, createW2GView } from './noticeViews';

/** `w2gEnabled`: null leaves it to the flag. */
const casinoW2gConfig: { w2gEnabled: boolean | null; analyticsEnabled: boolean } = {
  w2gEnabled: null,
  analyticsEnabled: true,
};

const W2GConfigSchema = z.object({
  analyticsEnabled: z.boolean().default(true),
  /** Before a promotion's id. Without it a notice leads nowhere. */
  promoRouteBase: z.string().optional(),
});

// A game that is being closed leaves its own page first.
const navigateToPromo = (path: string) => void requestAnimationFrame(() => router.navigate(path));

function createW2GFeature() {
  const store = createW2GStore();
  return createViewFeature({
    schema: W2GConfigSchema,
    name: 'W2G Notifications',
    Component: createW2GView(store),
    modules: [
      async ({ featureConfiguration: { analyticsEnabled, promoRouteBase }, addStateMachine }) => {
        store.setPromoRouteBase(promoRouteBase);
        addStateMachine(createW2GMachine({ store, analyticsEnabled, navigationService: { navigateToPromo } }));
      },
    ],
  });
}

const W2GFeature = createW2GFeature()({
  analyticsEnabled: casinoW2gConfig.analyticsEnabled,
  promoRouteBase: `${REWARD_ROUTES.base}/casino/promo`,
});

/** The casino's notices, over whatever page the player is on. Mounted once. */
export function W2GNotificationOverlay({ Animation }: { Animation: BannerAnimation }) {
  const isFlagOn = useFlag('ff_igamingPubNubW2G').value;
  return (casinoW2gConfig.w2gEnabled ?? isFlagOn) ? <W2GFeature Animation={Animation} /> : null;
}
