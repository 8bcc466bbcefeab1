import { QueryObserver, type QueryObserverOptions } from '@tanstack/react-query';
import { listen } from '@varantis/casino-bridge/runner';
import { messageBus, type TopicInput } from '@varantis/core-data-stream';
import { platformNow, retryPause } from '@varantis/platform';
import { queryClient } from '@varantis/sportsbook-shared';
import { createMachine } from 'xstate';

import type { JackpotApiResponse, JackpotService } from './jackpotService';
import type { JackpotStore } from './jackpotStore';
import { batchRegisterTopic, pollCompletedTopic, registeredJackpots, targetsUpdatedTopic } from './topics';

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

const tellCompleted = (jackpots: readonly { jackpotId: string }[], errors: string[]) =>
  messageBus.emit(pollCompletedTopic, {
    jackpotIds: jackpots.map(({ jackpotId }) => jackpotId),
    timestamp: platformNow(),
    errors,
  });

/** Asks for the registered jackpots: at once for a new one, then at long intervals while the app is in sight. */
export function createPollingMachine({ service, store, pollingIntervalMs }: PollingOptions) {
  const interval = pollingIntervalMs ?? DEFAULT_POLLING_INTERVAL_MS;

  function readOptions(): QueryObserverOptions<JackpotApiResponse> {
    const jackpots = registeredJackpots();
    return {
      // By their ids: games of several studios may share one jackpot.
      queryKey: ['casinoJackpots', ...jackpots.map(({ jackpotId }) => jackpotId)],
      queryFn: () =>
        service.fetchJackpots(jackpots).catch((error: Error) => {
          tellCompleted(jackpots, [error.message]);
          throw error;
        }),
      // Each answer is told of, also one with the same amounts.
      structuralSharing: false,
      enabled: jackpots.length > 0,
      staleTime: interval,
      // A lobby that opens again begins with the amounts of now.
      gcTime: 0,
      refetchInterval: interval,
      retry: true,
      retryDelay: (failures) => retryPause(failures, FIRST_RETRY_MS, interval),
      notifyOnChangeProps: ['data'],
    };
  }

  function publish({ jackpots }: JackpotApiResponse): void {
    const targets: TopicInput<typeof targetsUpdatedTopic>['targets'] = {};
    const errors: string[] = [];
    for (const { jackpotId, jackpotValue, currencyCode, jackpotName, status, errorMsg } of jackpots) {
      const targetValue = amountOf(jackpotValue);
      if (targetValue === undefined) {
        errors.push(errorMsg || `${jackpotId}: no amount`);
        continue;
      }
      store.setTarget(jackpotId, targetValue, { currencyCode, jackpotName });
      targets[jackpotId] = { targetValue, currencyCode, status, jackpotName };
    }
    messageBus.emit(targetsUpdatedTopic, { targets });
    tellCompleted(jackpots, errors);
  }

  function start(): (() => void)[] {
    const observer = new QueryObserver(queryClient, { ...readOptions(), enabled: false });
    let timer: ReturnType<typeof setTimeout> | undefined;
    let published: JackpotApiResponse | undefined;
    const publishOnce = ({ data }: { data?: JackpotApiResponse }) => {
      if (data && data !== published) publish((published = data));
    };
    const followRegistered = () => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        observer.setOptions(readOptions());
        // Kept from an engine that has just stopped, it would not count as a change.
        publishOnce(observer.getCurrentResult());
      }, GATHERING_MS);
    };
    followRegistered();
    return [
      observer.subscribe(publishOnce),
      messageBus.on(batchRegisterTopic, followRegistered),
      () => clearTimeout(timer),
    ];
  }

  return createMachine({ id: 'jackpotPolling', invoke: { src: listen(start) } });
}
