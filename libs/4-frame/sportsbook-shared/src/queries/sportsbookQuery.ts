import {
  keepPreviousData,
  useQuery,
  useQueryClient,
  type QueryKey,
  type UseQueryOptions,
  type UseQueryResult,
} from '@tanstack/react-query';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, ResponseNotOKError, type HeaderMap } from '@varantis/core-networking';
import { withoutNulls } from '@varantis/core-networking/answers';
import { jurisdictionScope } from '@varantis/platform';
import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';
import { sbApiKeys } from '../api/sbApiKeys';
import { queryClient } from './queryClient';

export const SCOREBOARD_MAPPING_KEY = 'fetchScoreboardMapping';

// Many keys hold no jurisdiction, and one state's markets must never be offered in another.
jurisdictionScope.register({ name: 'sportsbook queries', keys: [sbApiKeys.all, [SCOREBOARD_MAPPING_KEY]] });

export const currentJurisdictionCode = (): string | undefined => getCurrentJurisdiction()?.jurisdictionCode;

/** A player is watching a skeleton meanwhile, so the wait is shorter than the gateway client's own. */
const TIMEOUT_MS = 15_000;
const MAX_RETRIES = 2;
const ASK_LATER_MS = 30_000;

interface JsonRequest {
  signal?: AbortSignal;
  headers?: HeaderMap;
  notOkMessage?: string;
}

/** The service has answered, and has nothing. Every other error leaves the question open. */
export class NothingThereError extends Error {
  override name = 'NothingThereError';
}

/** The parsed body, or null for an empty one. No field in it is null: what the service writes so is missing. */
export async function getJson(
  url: string,
  { signal, headers, notOkMessage = 'Network response was not ok' }: JsonRequest,
): Promise<unknown> {
  const response = await ApiGatewayClient.get(url, headers, { signal, timeoutMs: TIMEOUT_MS });
  if (!response.ok) throw new Error(notOkMessage);
  const body = await response.text();
  if (!body) return null;
  const json: unknown = JSON.parse(body);
  // Most pages have none, and they are large.
  return /:\s*null\b/.test(body) ? withoutNulls(json) : json;
}

export const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Bodies are not validated, but one without its frame must fail the query: it would pass for an empty page. */
export function expectShape(holds: unknown, what: string): asserts holds {
  if (!holds) throw new Error(`Malformed ${what} response`);
}

/** An answer that is lost, or can't be read, says nothing about what was asked for. A 404 does. */
function isOpen(error: Error): boolean {
  if (error instanceof ResponseNotOKError) return error.response.status >= 500;
  return !(error instanceof NothingThereError);
}

/** After a time-out the player has waited long enough. */
const retryTransient = (failures: number, error: Error): boolean =>
  failures < MAX_RETRIES && isOpen(error) && (error.cause as Error | undefined)?.name !== 'TimeoutError';

/** Most of what can be missing from a page has no "Try Again", so it is asked for again by itself. */
const askLater = ({ state: { error } }: { state: { error: Error | null } }): number | false =>
  error !== null && isOpen(error) && ASK_LATER_MS;

type SportsbookQueryOptions<Stored, Data = Stored> = Omit<
  UseQueryOptions<Stored, Error, Data, QueryKey>,
  'enabled' | 'placeholderData' | 'refetchInterval'
> & {
  enabled: boolean;
  /** While a new key loads, the data of the previous one stays on screen. */
  keepPrevious?: boolean;
};

/** For what has a "Try Again". */
export const REQUEST_RULES = { retry: retryTransient };

/** For what else would be missing without a word. */
export const ASKING_LATER = { ...REQUEST_RULES, refetchInterval: askLater };

function withDefaults<Stored, Data>({ keepPrevious, ...options }: SportsbookQueryOptions<Stored, Data>) {
  return {
    ...ASKING_LATER,
    // View data holds live observables: comparing old and new data would read them, and so subscribe.
    structuralSharing: false,
    // A placeholder also fills a disabled query, such as that of an emptied search field.
    placeholderData: keepPrevious && options.enabled ? keepPreviousData : undefined,
    ...options,
  } as UseQueryOptions<Stored, Error, Data, QueryKey>;
}

export function useSportsbookQuery<Stored, Data = Stored>(
  options: SportsbookQueryOptions<Stored, Data>,
): UseQueryResult<Data> {
  return useQuery(withDefaults(options));
}

/** Asks ahead of the screen, which then finds the response in the cache or joins the request. */
export const prefetchSportsbookQuery = <Stored>(options: SportsbookQueryOptions<Stored>): Promise<void> =>
  queryClient.prefetchQuery(withDefaults(options));

type PollPeriod<Stored> = (state: { data: Stored | undefined; status: string }) => number | false;

/**
 * A query that is asked again after each period, but not while its page is covered or the app is in the
 * background. A page that comes back after a missed poll catches up at once.
 */
export function usePolledQuery<Stored, Data = Stored>(
  options: SportsbookQueryOptions<Stored, Data>,
  periodMs: PollPeriod<Stored>,
): UseQueryResult<Data> {
  const client = useQueryClient();
  const isFocused = useIsFocused();
  const result = useQuery<Stored, Error, Data>({
    // Polled data is plain, and mostly the same as before: keeping its identity spares the renders.
    ...withDefaults({ structuralSharing: true, ...options }),
    refetchInterval: isFocused && ((query) => askLater(query) || periodMs(query.state)),
  });

  const catchUp = useEffectEvent(() => {
    const state = client.getQueryState<Stored>(options.queryKey);
    const period = options.enabled && state && periodMs(state);
    // oxlint-disable-next-line device/no-device-time -- the query cache dates its answers by it
    if (period && Date.now() - state.dataUpdatedAt >= period) void result.refetch({ cancelRefetch: false });
  });
  const wasFocused = useRef(isFocused);
  useEffect(() => {
    if (isFocused && !wasFocused.current) catchUp();
    wasFocused.current = isFocused;
  }, [isFocused]);

  return result;
}
