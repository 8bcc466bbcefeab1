import { QueryCache, QueryClient } from '@tanstack/react-query';
import { isRefused } from '@varantis/core-networking';
import { refetchOnAppFocus } from './refetchOnAppFocus';
import { trackErrors } from './trackErrors';
import { trackJourneys } from './trackJourneys';

const MINUTE = 60_000;
const MAX_RETRIES = 3;

const queryCache = new QueryCache();
trackErrors(queryCache);
trackJourneys(queryCache);
refetchOnAppFocus();

/** All server data of the app. */
export const queryClient = new QueryClient({
  queryCache,
  defaultOptions: {
    queries: {
      staleTime: 5 * MINUTE,
      gcTime: 10 * MINUTE,
      refetchOnWindowFocus: true,
      retry: (failures, error) => failures < MAX_RETRIES && !isRefused(error),
    },
  },
});

// Pages ask again by themselves. Whoever fetches by hand asks once, and hears of a failure at once.
const fetchQuery = queryClient.fetchQuery.bind(queryClient);
queryClient.fetchQuery = (options) => fetchQuery({ retry: false, ...options });

export const getQueryClient = (): QueryClient => queryClient;
