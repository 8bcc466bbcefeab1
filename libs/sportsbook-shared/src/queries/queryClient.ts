import { QueryCache, QueryClient } from '@tanstack/react-query';
import { refetchOnAppFocus } from './refetchOnAppFocus';
import { trackErrors } from './trackErrors';
import { trackJourneys } from './trackJourneys';

const MINUTE = 60_000;

const queryCache = new QueryCache();
trackErrors(queryCache);
trackJourneys(queryCache);
refetchOnAppFocus();

/** All server data of the app. */
export const queryClient = new QueryClient({
  queryCache,
  defaultOptions: {
    queries: { staleTime: 5 * MINUTE, gcTime: 10 * MINUTE, refetchOnWindowFocus: true },
  },
});

export const getQueryClient = (): QueryClient => queryClient;
