/*
 * Connects the spins list screen to its machine and to the shop service of the player's state. The
 * jurisdiction decides what is rendered: a notice where it is invalid, nothing while no code is
 * known, and otherwise a running feature. That feature gets its configuration from the state code,
 * and its module builds the request and the navigation that the machine works with.
 */
import { createViewFeature } from '@varantis/casino-bridge/runner';
import { useCasinoValidJurisdiction } from '@varantis/casino-bridge/region';
import { listOf } from '@varantis/core-networking/answers';

import { createShopNavigationService, type ShopNavigationConfig } from '../navigation/shopNavigation';
import { ShopSpinsListItemSchema } from '../schemas';
import { callShop } from '../shared/callShop';
import { NoShopHere } from '../shared/NoShopHere';
import { RunningFeature } from '../shared/RunningFeature';
import { ShopConfigSchema, shopConfigOf } from '../shared/shopConfig';
import { createSpinsListMachine } from './spinsMachine';
import { ShopSpinsListScreen } from './ShopSpinsListScreen';

const createShopSpinsListFeature = createViewFeature({
  schema: ShopConfigSchema,
  name: 'Casino Shop — Spins List',
  Component: ShopSpinsListScreen,
  modules: [
    async ({ featureConfiguration: config, addStateMachine }) => {
      // The machine supplies the player's id once a session is there. If this promise rejects, the
      // machine turns it into the error state with its retry.
      const getSpinsList = (playerId: string) =>
        callShop({
          config,
          playerId,
          path: '/shop/spins',
          schema: listOf(ShopSpinsListItemSchema),
          name: 'ShopSpinsListService:getSpinsList',
          metric: 'shop.spins-list',
          failure: 'Failed to load spins list',
        });
      addStateMachine(
        createSpinsListMachine({ getSpinsList, navigation: createShopNavigationService(config.navigation) }),
      );
    },
  ],
});

export function CasinoShopSpinsListFeature({ navigation }: { navigation: ShopNavigationConfig }) {
  const jurisdiction = useCasinoValidJurisdiction('CasinoShopSpinsListFeature');
  const code = jurisdiction.status === 'valid' ? jurisdiction.region.jurisdictionCode : undefined;
  // An invalid jurisdiction has no code either, so this check must come before the one for a
  // missing code, or the notice would never show.
  if (jurisdiction.status === 'invalid') return <NoShopHere navigation={navigation} />;
  if (!code) return null;
  // The key ties the feature to one state. When the code changes, React mounts a new one, whose
  // configuration points to the new state's service.
  return <RunningFeature key={code} create={() => createShopSpinsListFeature(shopConfigOf(code, navigation))} />;
}
