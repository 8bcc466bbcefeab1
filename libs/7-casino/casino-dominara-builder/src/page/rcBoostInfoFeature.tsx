import { createViewFeature } from '@varantis/casino-bridge/runner';
import { ROUTES } from '@varantis/sportsbook-shared';
import { router } from 'expo-router';
import { View } from 'react-native';
import type { z } from 'zod';

import { DominaraBuilderConfigSchema } from '../data/dataFeature';
import { RcBoostInfoComponent } from './RcBoostInfo';

/** The boost's explanation as a page of its own, for screens outside the game. Closing it goes back one page. */
export function createDominaraBuilderRcBoostInfoFeature(
  config: z.input<typeof DominaraBuilderConfigSchema>,
  { rewardsCenterRoute = ROUTES.PROMOS.path() } = {},
) {
  const close = () => (router.canGoBack() ? router.back() : router.replace(rewardsCenterRoute));
  return createViewFeature({
    schema: DominaraBuilderConfigSchema,
    name: 'Dominara Builder — RC Boost Info Page',
    modules: [],
    Component: () => (
      <View className="flex-1">
        <RcBoostInfoComponent onClose={close} />
      </View>
    ),
  })(config);
}
