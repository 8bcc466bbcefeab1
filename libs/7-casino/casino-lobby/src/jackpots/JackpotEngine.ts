/*
 * Runs the jackpots' background work without drawing anything. Mounting the component starts a
 * feature with two machines, one polling the service and one ticking, which work together through
 * the shared jackpot store. A change of jurisdiction ends that feature and starts another.
 */
import { createHeadlessFeature } from '@varantis/casino-bridge/runner';
import { getSettings } from '@varantis/core-buildtime-config';
import { useEffect } from 'react';
import { z } from 'zod';

import { DEFAULT_TICKER_INTERVAL_MS, MIN_INCREMENT_AMOUNT } from './climb';
import { JackpotEngineHttpService } from './jackpotService';
import { jackpotStore as store } from './jackpotStore';
import { createPollingMachine, DEFAULT_POLLING_INTERVAL_MS } from './pollingMachine';
import { createTickerMachine } from './tickerMachine';

/**
 * The component gives just the address and the jurisdiction; the schema fills in the intervals and
 * the smallest step.
 */
const JackpotEngineConfigSchema = z.object({
  /** The whole address of the service. */
  apiBaseUrl: z.string(),
  /** For reports only. */
  jurisdiction: z.string(),
  pollingIntervalMs: z.number().default(DEFAULT_POLLING_INTERVAL_MS),
  /** In dollars. */
  minIncrementAmount: z.number().default(MIN_INCREMENT_AMOUNT),
  tickerIntervalMs: z.number().default(DEFAULT_TICKER_INTERVAL_MS),
});

const createJackpotEngineFeature = createHeadlessFeature({
  schema: JackpotEngineConfigSchema,
  name: 'Jackpot Engine',
  modules: [
    async ({ featureConfiguration, addStateMachine }) => {
      const { apiBaseUrl, jurisdiction, pollingIntervalMs, minIncrementAmount, tickerIntervalMs } =
        featureConfiguration;
      // The store belongs to the module and outlives a feature, so amounts of the previous
      // jurisdiction have to go before the machines start.
      store.clear();
      const service = new JackpotEngineHttpService(apiBaseUrl, jurisdiction);
      addStateMachine(createPollingMachine({ service, store, pollingIntervalMs }));
      addStateMachine(createTickerMachine({ store, tickIntervalMs: tickerIntervalMs, minIncrementAmount }));
    },
  ],
});

/** Keeps the jackpots of the casino's pages climbing. Mounted once, as long as the casino is open. */
export function JackpotEngine({ jurisdiction }: { jurisdiction: string }): null {
  // What the feature's creator returns becomes the effect's cleanup, so the arrow must go on
  // returning it.
  useEffect(
    () => createJackpotEngineFeature({ apiBaseUrl: getSettings().jackpotServiceUrl, jurisdiction }),
    [jurisdiction],
  );
  return null;
}
