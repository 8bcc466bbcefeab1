/*
 * Shows the quick-play menu only while the casino jurisdiction is valid, and builds it from that
 * jurisdiction's region. The region goes to a factory that makes one store and hands it to both
 * the view and the state machine, which is how the two meet. The component that comes out lives as
 * long as its region object.
 */
import { type CasinoRegion, useCasinoValidJurisdiction } from '@varantis/casino-bridge/region';
import { createViewFeature } from '@varantis/casino-bridge/runner';
import { _CASINO_STATES, casinoLobbyBrandConfig } from '@varantis/core-buildtime-config';
import { useMemo } from 'react';
import { z } from 'zod';

import { createQuickPlayMachine } from './quickPlayMachine';
import { QuickPlayRoot } from './QuickPlayRoot';
import { createQuickPlayService } from './quickPlayService';
import { createQuickPlayStore } from './quickPlayStore';

const QuickPlayConfigSchema = z.object({
  region: z.object({
    jurisdictionCode: z.enum(_CASINO_STATES),
    countryCode: z.enum(['ca', 'us']),
    stateCode: z.enum(_CASINO_STATES),
  }),
});

/** Each region has a menu of its own, which forgets everything with the region. */
function createQuickPlayFeature(region: CasinoRegion) {
  const store = createQuickPlayStore();
  return createViewFeature({
    schema: QuickPlayConfigSchema,
    name: 'Casino QuickPlay',
    Component: () => <QuickPlayRoot store={store} region={region} />,
    modules: [
      async ({ featureConfiguration, addStateMachine }) => {
        const service = createQuickPlayService(featureConfiguration.region, casinoLobbyBrandConfig.brandHeader);
        addStateMachine(createQuickPlayMachine({ store, service }));
      },
    ],
  })({ region });
}

function QuickPlay({ region }: { region: CasinoRegion }) {
  // The factory returns a new component type on each call, so without the memo every render would
  // remount the menu with an empty store. Regions are compared by identity, not by their fields.
  const Feature = useMemo(() => createQuickPlayFeature(region), [region]);
  return <Feature />;
}

/** Mounted where the menu floats. Outside the casino's states it is nothing. */
export function CasinoQuickPlayFeature() {
  const jurisdiction = useCasinoValidJurisdiction('CasinoQuickPlayFeature');
  if (jurisdiction.status !== 'valid') return null;
  // A change of state, say from NJ to PA, remounts the menu.
  return <QuickPlay key={jurisdiction.region.stateCode} region={jurisdiction.region} />;
}
