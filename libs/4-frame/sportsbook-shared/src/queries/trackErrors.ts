import type { QueryCache } from '@tanstack/react-query';
import { createEventContext, monitoring } from '@varantis/core-monitoring';

/** Every failed query reaches the error log; monitoring hears of those that name a domain. */
export function trackErrors(cache: QueryCache): void {
  cache.subscribe((event) => {
    if (event.type !== 'updated' || event.action.type !== 'error') return;
    const { queryKey, meta, state } = event.query;
    console.error(state.error);
    if (!state.error || !meta?.monitoring) return;
    monitoring.captureError(state.error, {
      domain: meta.monitoring.domain,
      metric: 'query.fetch_error',
      context: createEventContext({ queryKey }),
    });
  });
}
