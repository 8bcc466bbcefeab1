/*
 * Downloads the teams file, parses it and puts it into the shared map that the team lookup reads.
 * Each unforced check sends the validators of the last download, so the server can answer 304
 * without a body. A full answer replaces the stored teams only if its version is higher or the
 * update is forced. The validators and the poll timer belong to the module, so all callers share
 * them, and errors of a download come back as results.
 */
import { getSettings } from '@varantis/core-buildtime-config';
import { fetchWithTimeout, RequestFailedError } from '@varantis/core-networking';
import { getTeamsMap, setTeamsMap } from '../../../setup/dataMaps';
import type { TeamsMap } from '../Teams';
import { isRecord } from '../Teams/teamRecords';
import { parseTeamsData, versionOf } from './parsers';

interface FetchTeamsOptions {
  endpoint?: string;
  /** Takes the file whatever is stored. */
  forceUpdate?: boolean;
  /** Keeps checking, if the first check succeeds. */
  polling?: boolean;
  /** Between checks, in milliseconds. */
  interval?: number;
}

interface TeamsFetchResult {
  success: boolean;
  updated: boolean;
  version?: number;
  error?: string;
  stop?: () => void;
}

const TIMEOUT_MS = 30_000;
const DEFAULT_INTERVAL_MS = 86_400_000;
const SHORTEST_INTERVAL_MS = 60_000;

let validators: Record<string, string> = {};
let pollTimer: ReturnType<typeof setInterval> | undefined;

/**
 * An empty store counts as 0, below the 1 given to a file without a numeric version, so a first
 * file is always newer.
 */
export const getTeamsMapVersion = (): number => getTeamsMap<TeamsMap>()?.version ?? 0;

const failure = (error: string): TeamsFetchResult => ({ success: false, updated: false, error });
const unchanged = (): TeamsFetchResult => ({ success: true, updated: false, version: getTeamsMapVersion() });

function describe(error: unknown): string {
  if (error instanceof RequestFailedError)
    return (error.cause as Error | undefined)?.name === 'TimeoutError' ? 'Request timed out' : 'Network error';
  // The fallback to an empty object lets even a thrown null or undefined end as "Unknown error".
  const { name, message } = (error ?? {}) as Partial<Error>;
  return name === 'SyntaxError' ? 'Invalid JSON response' : message || 'Unknown error';
}

function store(file: unknown, force: boolean): TeamsFetchResult {
  if (!isRecord(file) || !isRecord(file['teams'])) return failure('Invalid teams data structure');
  const version = versionOf(file);
  // An equal version counts as unchanged too, and the result then names the stored version, not
  // that of the file.
  if (!force && version <= getTeamsMapVersion()) return unchanged();
  let map: TeamsMap;
  try {
    map = parseTeamsData(file);
  } catch {
    // Thrown rather than returned, so that `doFetch` skips taking over the validators of a file
    // that was never stored.
    throw new Error('Failed to parse teams data');
  }
  setTeamsMap(map);
  return { success: true, updated: true, version };
}

async function doFetch(endpoint: string, force: boolean): Promise<TeamsFetchResult> {
  try {
    const response = await fetchWithTimeout(endpoint, { headers: force ? {} : validators, timeoutMs: TIMEOUT_MS });
    // Has to come before the `ok` test, which is false for a 304 and would report it as a failure.
    if (response.status === 304) return unchanged();
    if (!response.ok) return failure(`HTTP ${response.status}: ${response.statusText}`);
    const result = store(await response.json(), force);
    // Only now: with the validators of a broken download, every later check would be told "not modified".
    const etag = response.headers.get('ETag');
    const modified = response.headers.get('Last-Modified');
    // Built anew each time: a header missing from this answer also drops its old value, so
    // validators of two downloads never mix.
    validators = { ...(etag && { 'If-None-Match': etag }), ...(modified && { 'If-Modified-Since': modified }) };
    return result;
  } catch (error) {
    return failure(describe(error));
  }
}

export function stopTeamsPolling(): void {
  clearInterval(pollTimer);
  pollTimer = undefined;
}

/** Downloads the teams file if it has changed. Never rejects. */
export async function fetchTeams(options: FetchTeamsOptions = {}): Promise<TeamsFetchResult> {
  const { forceUpdate = false, polling = false, interval = DEFAULT_INTERVAL_MS } = options;
  const endpoint = options.endpoint ?? `${getSettings().gatewayOrigin}/varantis-ui-assets/json/teams.json`;
  const result = await doFetch(endpoint, forceUpdate);
  // After a failed check no poll is started and no `stop` is returned, but a poll from an earlier
  // call goes on.
  if (!polling || !result.success) return result;
  stopTeamsPolling();
  // Later checks are never forced, even if the first was.
  pollTimer = setInterval(() => void doFetch(endpoint, false), Math.max(interval, SHORTEST_INTERVAL_MS));
  return { ...result, stop: stopTeamsPolling };
}
