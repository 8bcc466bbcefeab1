import type { Query, QueryCache } from '@tanstack/react-query';
import { createErrorContext, createEventContext, monitoring } from '@varantis/core-monitoring';
import { millisecondsSince } from '@varantis/platform';

/** Reports how long each load of a monitored query took, from its first attempt to its outcome. */
export function trackJourneys(cache: QueryCache): void {
  const startedAt = new WeakMap<Query, number>();

  cache.subscribe((event) => {
    if (event.type !== 'updated') return;
    const { query, action } = event;
    // Set anew on each start: a load that was cancelled leaves its time behind. Retries start nothing.
    if (action.type === 'fetch') {
      startedAt.set(query, performance.now());
      return;
    }
    if (action.type !== 'success' && action.type !== 'error') return;
    const start = startedAt.get(query);
    const watched = query.meta?.monitoring;
    if (start === undefined || !watched) return;
    startedAt.delete(query);

    const { queryKey } = query;
    const failed = action.type === 'error';
    monitoring.captureUserEvent({
      domain: watched.domain,
      metric: watched.metric,
      ...(watched.screen ? { screen: watched.screen } : {}),
      value: millisecondsSince(start),
      result: failed ? 'Failure' : 'Success',
      context: createEventContext(
        failed ? { queryKey, error: JSON.parse(createErrorContext(query.state.error)) } : { queryKey },
      ),
    });
  });
}
