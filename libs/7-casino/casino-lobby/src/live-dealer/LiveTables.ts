import { createHeadlessFeature } from '@varantis/casino-bridge/runner';
import { getSettings } from '@varantis/core-buildtime-config';
import { useEffect } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { z } from 'zod';

import { createLiveDealerMachine } from './liveDealerMachine';
import { HttpLiveDealerService } from './liveDealerService';
import { liveDealerStore as store } from './liveDealerStore';

const isForeground = (state: AppStateStatus) => state !== 'background' && state !== 'inactive';

/** Tells how things stand at once, and again at each change. Returns how to stop listening. */
function subscribeToAppForeground(onChange: (isInForeground: boolean) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => onChange(isForeground(state)));
  onChange(isForeground(AppState.currentState));
  return () => subscription.remove();
}

const LiveDealerConfigSchema = z.object({
  /** Without a slash at its end. */
  apiBaseUrl: z.string(),
  pollingIntervalMs: z.number().default(20_000),
});

const createLiveDealerFeature = createHeadlessFeature({
  schema: LiveDealerConfigSchema,
  name: 'Live Dealer',
  modules: [
    async ({ featureConfiguration: { apiBaseUrl, pollingIntervalMs }, addStateMachine }) => {
      store.clear();
      const service = new HttpLiveDealerService(apiBaseUrl, pollingIntervalMs);
      addStateMachine(createLiveDealerMachine({ service, store, subscribeToForeground: subscribeToAppForeground }));
    },
  ],
});

/** Keeps the live tables of the casino's pages up to date. Mounted once, as long as the casino is open. */
export function LiveTables(): null {
  useEffect(() => createLiveDealerFeature({ apiBaseUrl: getSettings().liveTablesOrigin }), []);
  return null;
}
