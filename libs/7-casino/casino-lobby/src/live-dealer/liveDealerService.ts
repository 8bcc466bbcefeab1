/*
 * Polls the live games endpoint and hands each finished answer or failure to a subscriber. One
 * method makes a single checked request and turns every kind of failure into a thrown error. The
 * other runs it on an interval through a query observer and filters the observer's many
 * notifications down to new answers and new errors.
 */
import { reportError, ServiceError } from '@varantis/casino-bridge/runner';
import { monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient, fetchChecked } from '@varantis/core-networking';
import { QueryClient, QueryObserver } from '@tanstack/react-query';
import { z } from 'zod';

import { type LiveDealerGamesMap, LiveDealerGamesMapSchema } from './liveGames';

class LiveDealerServiceError extends ServiceError {
  override name = 'LiveDealerServiceError';
}

/**
 * Both callbacks may come many times, and an error doesn't end the subscription. An implementation
 * may call onData before subscribe has returned, as the mock does.
 */
export interface Subscriber {
  onData: (games: LiveDealerGamesMap) => void;
  onError: (error: unknown) => void;
}

export interface LiveDealerService {
  subscribe: (subscriber: Subscriber) => () => void;
}

export class HttpLiveDealerService implements LiveDealerService {
  constructor(
    private readonly apiBaseUrl: string,
    private readonly pollingIntervalMs: number,
  ) {}

  /**
   * Has to throw on failure, since a rejected promise is what makes the query retry and, in the
   * end, report an error. With three retries, one poll that fails for good calls this method four
   * times.
   */
  async getLiveDealerGames(): Promise<LiveDealerGamesMap> {
    const url = `${this.apiBaseUrl}/live_games`;
    monitoring.recordBreadCrumb('HttpLiveDealerService:FetchStarted', { url });
    const answer = await fetchChecked(() => ApiGatewayClient.get(url), LiveDealerGamesMapSchema);
    switch (answer.kind) {
      case 'ok':
        monitoring.recordBreadCrumb('HttpLiveDealerService:FetchSuccess', {
          gameCount: Object.keys(answer.data).length,
        });
        return answer.data;
      case 'status': {
        const { status, statusText } = answer.response;
        reportError(answer.error, 'live_dealer.fetch_error', { statusCode: status, statusText });
        throw new LiveDealerServiceError('Failed to fetch live dealer games', 'NETWORK_ERROR', answer.error);
      }
      case 'noAnswer':
        reportError(answer.error, 'live_dealer.fetch_error', { reason: 'request_failed' });
        throw new LiveDealerServiceError('Network request failed for live dealer games', 'NETWORK_ERROR', answer.error);
      case 'noJson':
        throw new LiveDealerServiceError('Failed to parse live dealer response', 'NETWORK_ERROR', answer.error);
      case 'wrongFields': {
        // Only a ZodError carries issues. For anything else the report says 0 issues and has no
        // path. A table 301 without its id gives the path "301.tableId".
        const issues = answer.error instanceof z.ZodError ? answer.error.issues : [];
        const error = new LiveDealerServiceError(
          'Schema validation failed for live dealer games',
          'VALIDATION_ERROR',
          answer.error,
        );
        reportError(error, 'live_dealer.parse_error', {
          issueCount: issues.length,
          firstPath: issues[0]?.path.join('.'),
        });
        throw error;
      }
    }
  }

  /**
   * Hands on finished polls only. The cache repeats the last good games beside each error, which would
   * look like a good answer and hide that the service is down.
   */
  subscribe({ onData, onError }: Subscriber): () => void {
    // A cache of its own: what nobody watches is gone at once.
    const queries = new QueryClient();
    // Without this, a poll that was held back in a gap of the network would wait for ever.
    queries.mount();
    const observer = new QueryObserver<LiveDealerGamesMap>(queries, {
      queryKey: ['casino-live-dealer', 'games'],
      // The arrow keeps `this`, which would be lost if the method itself were handed over.
      queryFn: () => this.getLiveDealerGames(),
      refetchInterval: this.pollingIntervalMs,
      staleTime: this.pollingIntervalMs,
      gcTime: 0,
      retry: 3,
    });
    // The observer also notifies when a fetch merely starts or an attempt fails, with the old data
    // still in place. These two remember what was handed on last, and 0 means nothing yet. If the
    // first poll succeeds and the second fails, dataUpdatedAt stays as it was while
    // errorUpdateCount goes to 1, so only onError is called.
    let lastData = 0;
    let lastError = 0;
    const stop = observer.subscribe(({ data, dataUpdatedAt, error, errorUpdateCount }) => {
      if (data && dataUpdatedAt !== lastData) {
        lastData = dataUpdatedAt;
        onData(data);
      }
      if (error && errorUpdateCount !== lastError) {
        lastError = errorUpdateCount;
        onError(error);
      }
    });
    // The unmount pairs with the mount above: without it this client would go on listening for
    // network and focus changes after the subscriber has left.
    return () => {
      stop();
      observer.destroy();
      queries.unmount();
    };
  }
}
