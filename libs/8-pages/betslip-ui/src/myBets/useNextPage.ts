import { useEffect, useEffectEvent, useState } from 'react';

import type { BetsQuery } from './BetsList';

/**
 * Asks for the next page once the list's end was reached, and again when a refresh has cancelled it: the list tells
 * of the same end only once.
 */
export function useNextPage(query: BetsQuery): () => void {
  const { hasNextPage, isFetching, isFetchNextPageError, fetchNextPage } = query;
  const pages = query.data?.pages.length ?? 0;
  const [reachedEndOf, setReachedEndOf] = useState(0);
  const isDue = pages > 0 && reachedEndOf === pages && hasNextPage && !isFetching && !isFetchNextPageError;
  const load = useEffectEvent(() => void fetchNextPage());
  useEffect(() => {
    if (isDue) load();
  }, [isDue]);
  return () => setReachedEndOf(pages);
}
