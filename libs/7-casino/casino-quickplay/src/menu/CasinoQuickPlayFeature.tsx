/*
 * Shows the quick-play menu for a valid casino region and runs the state machine behind it. One
 * call makes the store and the runner together: the machine writes to that store, and the root
 * component draws from it. The runner starts in an effect, so the first render sees the store as
 * it was created.
 */
import { type CasinoRegion, useCasinoValidJurisdiction } from '@varantis/casino-bridge/region';
import { createHeadlessFeature } from '@varantis/casino-bridge/runner';
import { _CASINO_STATES, casinoLobbyBrandConfig } from '@varantis/core-buildtime-config';
import { useEffect, useState } from 'react';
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

/** With a store of its own: a region's menu forgets everything with the region. */
function createQuickPlay() {
  const store = createQuickPlayStore();
  const run = createHeadlessFeature({
    schema: QuickPlayConfigSchema,
    name: 'Casino QuickPlay',
    modules: [
      async ({ featureConfiguration: { region }, addStateMachine }) => {
        const service = createQuickPlayService(region, casinoLobbyBrandConfig.brandHeader);
        addStateMachine(createQuickPlayMachine({ store, service }));
      },
    ],
  });
  return { store, run };
}

function QuickPlay({ region }: { region: CasinoRegion }) {
  // The function is passed, not called, so later renders keep the first store and its runner.
  const [{ store, run }] = useState(createQuickPlay);
  // What `run` returns is the effect's cleanup. A new `region` object runs both again, even with
  // equal values.
  useEffect(() => run({ region }), [run, region]);
  return <QuickPlayRoot store={store} region={region} />;
}

/** Mounted where the menu floats. Outside the casino's states it is nothing. */
export function CasinoQuickPlayFeature() {
  const jurisdiction = useCasinoValidJurisdiction('CasinoQuickPlayFeature');
  if (jurisdiction.status !== 'valid') return null;
  return <QuickPlay key={jurisdiction.region.stateCode} region={jurisdiction.region} />;
}
