/*
 * Joins the landing page component to the state machine that loads its data and handles its
 * navigation.
 */
import { createViewFeature } from '@varantis/casino-bridge/runner';

import { createShopNavigationService } from '../navigation/shopNavigation';
import { ShopLandingPageSchema } from '../schemas';
import { callShop } from '../shared/callShop';
import { type ShopConfig, ShopConfigSchema } from '../shared/shopConfig';
import { createLandingMachine } from './landingMachine';
import { ShopLandingPage } from './ShopLandingPage';

/**
 * Takes the config first and the player later, so the machine can ask again for each player
 * without knowing the config. Without a player id the request is still made.
 */
const getLandingPage = (config: ShopConfig) => (playerId?: string) =>
  callShop({
    config,
    playerId,
    path: '/shop',
    schema: ShopLandingPageSchema,
    name: 'ShopLandingService:getLandingPage',
    metric: 'shop.landing',
    failure: 'Failed to load shop landing page',
  });

export const createShopLandingFeature = createViewFeature({
  schema: ShopConfigSchema,
  name: 'Casino Shop — Landing',
  Component: ShopLandingPage,
  modules: [
    async ({ featureConfiguration: config, addStateMachine }) => {
      // Built from this feature's own config, so that the machine gets its page loader and its
      // navigation for the same jurisdiction.
      const navigation = createShopNavigationService(config.navigation);
      addStateMachine(createLandingMachine({ getLandingPage: getLandingPage(config), navigation }));
    },
  ],
});
