import { queryClient } from './queryClient';

/**
 * Forgets every answer whose key begins with this one, running requests included. Made for
 * `playerScope.connect({ removeQueries })`.
 *
 * A query that a screen is reading can't just leave the cache: the screen would go on showing the
 * old answer. It is emptied, and asked again once the scope's owner has published who is there now;
 * a request sent earlier would still carry the session that ends.
 */
export function removeQueries(queryKey: readonly unknown[]): void {
  const cache = queryClient.getQueryCache();
  const queries = cache.findAll({ queryKey });
  const inUse = queries.filter((query) => query.getObserversCount() > 0);
  for (const query of queries) {
    if (inUse.includes(query)) query.reset();
    else cache.remove(query);
  }
  if (inUse.length === 0) return;
  setTimeout(() => {
    void queryClient.refetchQueries({
      type: 'active',
      predicate: (query) => inUse.includes(query) && query.state.data === undefined,
    });
  }, 0);
}
