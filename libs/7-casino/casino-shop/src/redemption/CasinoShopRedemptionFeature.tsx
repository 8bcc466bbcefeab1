/*
 * Turns the kind and id of a bonus, which arrive as plain strings, into a running purchase page.
 * The component first settles the region and the kind, and only then creates the feature. The
 * feature's module builds the service and the navigation and gives both to the state machine; the
 * screen gets no props from it and reads what the machine writes to the store.
 */
import { createViewFeature } from '@varantis/casino-bridge/runner';
import { useCasinoValidJurisdiction } from '@varantis/casino-bridge/region';
import { router } from 'expo-router';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { z } from 'zod';

import { createShopNavigationService, type ShopNavigationConfig } from '../navigation/shopNavigation';
import { NoShopHere } from '../shared/NoShopHere';
import { RunningFeature } from '../shared/RunningFeature';
import { ShopConfigSchema, shopConfigOf } from '../shared/shopConfig';
import { BonusTypeSchema } from '../topics';
import { createRedemptionMachine } from './redemptionMachine';
import { createRedemptionService } from './redemptionService';
import { ShopSelectionScreen } from './ShopSelectionScreen';

const createShopRedemptionFeature = createViewFeature({
  schema: ShopConfigSchema.extend({ bonusType: BonusTypeSchema, bonusId: z.string().min(1) }),
  name: 'Casino Shop — Redemption',
  Component: ShopSelectionScreen,
  modules: [
    async ({ featureConfiguration: { bonusType, bonusId, ...config }, addStateMachine }) => {
      // The bonus fields were taken out above, so `config` holds just the shop's own settings.
      const service = createRedemptionService(config, bonusType, bonusId);
      const navigation = createShopNavigationService(config.navigation);
      addStateMachine(createRedemptionMachine({ service, navigation, bonusType, bonusId }));
    },
  ],
});

interface CasinoShopRedemptionFeatureProps {
  bonusType: string;
  bonusId: string;
  navigation: ShopNavigationConfig;
}

/** A link may name a kind of bonus that the shop doesn't sell. */
const NotOnSale = ({ landingPath }: { landingPath: string }) => (
  <PageNotice
    icon="icon_ui_gift"
    title="No Longer on Sale"
    description="The shop has other bonuses for your Reward Credits."
    action={{ text: 'Return to Shop', onPress: () => router.replace(landingPath) }}
  />
);

export function CasinoShopRedemptionFeature({ bonusType, bonusId, navigation }: CasinoShopRedemptionFeatureProps) {
  const jurisdiction = useCasinoValidJurisdiction('CasinoShopRedemptionFeature');
  // While the region is still being found out there is no code, and the page stays blank instead
  // of showing a notice too early.
  const code = jurisdiction.status === 'valid' ? jurisdiction.region.jurisdictionCode : undefined;
  // safeParse gives undefined for an unknown kind where parse would throw during rendering.
  const type = BonusTypeSchema.safeParse(bonusType).data;
  // The region is judged before the kind: where there is no shop, a button back to the shop would
  // lead nowhere.
  if (jurisdiction.status === 'invalid') return <NoShopHere navigation={navigation} />;
  if (!code) return null;
  if (!type) return <NotOnSale landingPath={navigation.landingPath} />;
  // Another region, kind or id changes the key, so React mounts a new RunningFeature instead of
  // keeping one made for the old values.
  return (
    <RunningFeature
      key={`${code}-${type}-${bonusId}`}
      create={() => createShopRedemptionFeature({ ...shopConfigOf(code, navigation), bonusType: type, bonusId })}
    />
  );
}
