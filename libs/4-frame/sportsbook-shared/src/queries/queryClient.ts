import { QueryCache, QueryClient } from '@tanstack/react-query';
import { isRefused } from '@varantis/core-networking';
import { refetchOnAppFocus } from './refetchOnAppFocus';
import { trackErrors } from './trackErrors';
import { trackJourneys } from './trackJourneys';

/** In a query's `meta.monitoring`: its failures and load times are reported under these names. */
interface QueryMonitoring {
  /** One of `DOMAIN` of the monitoring library. */
  domain: string;
  metric: string;
  screen?: string;
}

interface QueryMeta extends Record<string, unknown> {
  monitoring?: QueryMonitoring;
}

declare module '@tanstack/react-query' {
  interface Register {
    queryMeta: QueryMeta;
  }
}

const MINUTE = 60_000;
const MAX_RETRIES = 3;

const queryCache = new QueryCache();
trackErrors(queryCache);
trackJourneys(queryCache);
refetchOnAppFocus();

// In a browser without a network the cache would hold requests back: a page would load for ever, and a change that
// was given up long ago would be sent once the network is back.
const networkMode = 'always';

/** All server data of the app. */
export const queryClient = new QueryClient({
  queryCache,
  defaultOptions: {
    queries: {
      staleTime: 5 * MINUTE,
      gcTime: 10 * MINUTE,
      refetchOnWindowFocus: true,
      refetchOnReconnect: true,
      networkMode,
      retry: (failures, error) => failures < MAX_RETRIES && !isRefused(error),
    },
    mutations: { networkMode },
  },
});

// Pages ask again by themselves. Whoever fetches by hand asks once, and hears of a failure at once.
const fetchQuery = queryClient.fetchQuery.bind(queryClient);
queryClient.fetchQuery = (options) => fetchQuery({ retry: false, ...options });

export const getQueryClient = (): QueryClient => queryClient;
