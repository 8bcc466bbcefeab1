import { listen } from '@varantis/casino-bridge/runner';
import { messageBus, type TopicInput } from '@varantis/core-data-stream';
import { platformNow, retryPause } from '@varantis/platform';
import { createMachine } from 'xstate';

import { subscribeToAppForeground } from '../foreground';
import type { JackpotService } from './jackpotService';
import type { JackpotStore } from './jackpotStore';
import {
  batchRegisterTopic,
  type JackpotReference,
  pollCompletedTopic,
  registeredJackpots,
  targetsUpdatedTopic,
} from './topics';

export const DEFAULT_POLLING_INTERVAL_MS = 15 * 60_000;
/** The rows of a lobby register one after the other, and are asked for together. */
const GATHERING_MS = 50;
/** After a failure the next try comes soon, and then ever later. */
const FIRST_RETRY_MS = 15_000;

interface PollingOptions {
  service: JackpotService;
  store: JackpotStore;
  pollingIntervalMs?: number;
}

/** Some answers say nothing: an amount that is no number would stay for good. */
function amountOf(text: string): number | undefined {
  const amount = text.trim() === '' ? Number.NaN : Number(text);
  return Number.isFinite(amount) ? amount : undefined;
}

/** Asks for the registered jackpots: at once for a new one, then at long intervals while the app is in sight. */
export function createPollingMachine({ service, store, pollingIntervalMs }: PollingOptions) {
  const interval = pollingIntervalMs ?? DEFAULT_POLLING_INTERVAL_MS;

  function start(): (() => void)[] {
    const known = new Map<string, JackpotReference>();
    let timer: ReturnType<typeof setTimeout> | undefined;
    let dueAt = Infinity;
    let isInForeground = true;
    let isStopped = false;
    let failures = 0;
    let newest = 0;

    function pollIn(milliseconds: number): void {
      dueAt = platformNow() + milliseconds;
      clearTimeout(timer);
      if (isInForeground) timer = setTimeout(() => void poll(), milliseconds);
    }

    async function poll(): Promise<void> {
      newest += 1;
      const own = newest;
      const asked = [...known.values()];
      const jackpotIds = asked.map(({ jackpotId }) => jackpotId);
      const errors: string[] = [];
      try {
        const { jackpots } = await service.fetchJackpots(asked);
        if (isStopped || own !== newest) return;
        const targets: TopicInput<typeof targetsUpdatedTopic>['targets'] = {};
        for (const { jackpotId, jackpotValue, currencyCode, jackpotName, status, errorMsg } of jackpots) {
          const targetValue = amountOf(jackpotValue);
          if (targetValue === undefined) {
            errors.push(errorMsg || `${jackpotId}: no amount`);
            continue;
          }
          store.setTarget(jackpotId, targetValue, { currencyCode, jackpotName });
          targets[jackpotId] = { targetValue, currencyCode, status, jackpotName };
        }
        failures = 0;
        messageBus.emit(targetsUpdatedTopic, { targets });
        // One that registered while the answer was on its way is not in it.
        pollIn(known.size > asked.length ? GATHERING_MS : interval);
      } catch (error) {
        if (isStopped || own !== newest) return;
        errors.push((error as Error).message);
        pollIn(retryPause(failures, FIRST_RETRY_MS, interval));
        failures += 1;
      }
      messageBus.emit(pollCompletedTopic, { jackpotIds, timestamp: platformNow(), errors });
    }

    function add(references: readonly JackpotReference[]): void {
      const before = known.size;
      for (const reference of references) known.set(reference.jackpotId, reference);
      if (known.size > before) pollIn(GATHERING_MS);
    }

    add(registeredJackpots());
    return [
      messageBus.on(batchRegisterTopic, ({ jackpotIds }) => add(jackpotIds)),
      subscribeToAppForeground((isNowInForeground) => {
        if (isNowInForeground === isInForeground) return;
        isInForeground = isNowInForeground;
        if (!isInForeground) clearTimeout(timer);
        else if (dueAt < Infinity) pollIn(Math.max(0, dueAt - platformNow()));
      }),
      () => {
        isStopped = true;
        clearTimeout(timer);
      },
    ];
  }

  return createMachine({ id: 'jackpotPolling', invoke: { src: listen(start) } });
}
