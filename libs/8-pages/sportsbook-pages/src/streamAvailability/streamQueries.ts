/*
 * Builds the TanStack Query options for what a live stream needs: fixture, token or playback
 * address, and the check of the viewer's market area. A query function makes its request inside
 * the cache, has the shared helpers report and throw a refusal, and parses the body with its
 * schema. Genius needs a fixture id before its token, IMG a token and timestamp before its
 * address, and the area check a location first; Bet Radar takes one request. The cache keys share
 * the prefix 'streaming', which the player and jurisdiction scopes register.
 */
import { queryOptions } from '@tanstack/react-query';
import { parseSessionToken } from '@varantis/core-auth';
import { brandCode, getSettings } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { ApiGatewayClient, BasicClient, pathSegment, ResponseNotOKError } from '@varantis/core-networking';
import { generateUUID, jurisdictionScope, playerScope } from '@varantis/platform';
import { buildApiEndpoint, safeParse } from '@varantis/sportsbook-shared/api';
import { DMA_CACHE_TTL_MS, GENIUS_DELIVERY_TYPE, GENIUS_DURATION } from './constants';
import { LiveStreamMonitoring } from './LiveStreamMonitoring';
import {
  BetRadarHlsResponseSchema,
  DMALocationResponseSchema,
  DMAValidationResponseSchema,
  GeniusFixtureResponseSchema,
  GeniusStreamTokenResponseSchema,
  IMGAuthTokenResponseSchema,
  IMGStreamResponseSchema,
} from './schemas';

// The keys name neither player nor state, and a token earned by one player's bet must not serve the next.
for (const scope of [playerScope, jurisdictionScope]) scope.register({ name: 'live streams', keys: [['streaming']] });

/** A player is watching a spinner meanwhile, so the wait is shorter than the gateway client's own. */
const TIMEOUT_MS = 15_000;

/**
 * The id inside the session token wins over the given one, which serves only when the token has
 * none. The IMG token and the area check send the given id unchanged.
 */
const resolvePlayerId = (playerId: string, sessionToken: string): string =>
  parseSessionToken(sessionToken).externalId ?? playerId;

/**
 * Called inside the query functions, so that a refetch goes to the jurisdiction of that moment.
 */
const endpointOf = (path: string) => buildApiEndpoint(getCurrentJurisdiction()?.jurisdictionCode, path);
/**
 * Numbers become text first, so a duration of 0 still gets its place in the path.
 */
const segments = (...values: (string | number)[]) => values.map((value) => pathSegment(String(value))).join('/');

/**
 * A new Correlation-Id is made for each call, so a query that runs again carries a different one.
 */
const gatewayGet = (url: string, playerId: string, sessionToken: string) =>
  ApiGatewayClient.get(
    url,
    { Accept: '*/*', 'Correlation-Id': generateUUID(), PlayerId: playerId, SessionId: sessionToken },
    { timeoutMs: TIMEOUT_MS },
  );

type Report = (error: Error) => void;

/**
 * The return type tells TypeScript that nothing after a call is reached, so callers need no return
 * of their own.
 */
function fail(error: Error, report: Report): never {
  report(error);
  throw error;
}

/**
 * Hands back the same response with its body unread, so the caller can still parse it.
 */
function accepted(response: Response, what: string, report: Report): Response {
  return response.ok ? response : fail(new Error(`${what} fetch failed: ${response.status}`), report);
}

/**
 * A body that is null or not JSON becomes an empty record, so that a failed request can still be
 * judged by its status. The cast checks nothing; the schema does that afterwards.
 */
async function recordOrEmpty(response: Response): Promise<Record<string, unknown>> {
  return ((await response.json().catch(() => null)) as Record<string, unknown> | null) ?? {};
}

/**
 * Gives undefined when errors is missing, empty or not an array.
 */
const firstError = ({ errors }: Record<string, unknown>) =>
  (Array.isArray(errors) ? errors[0] : undefined) as { code?: string; message?: string } | undefined;

/**
 * Carries the service's code beside the message, so that a demand for a bet can be told from a
 * plain failure.
 */
export class StreamTokenError extends Error {
  constructor(
    message: string,
    readonly code: string | undefined,
  ) {
    super(message);
  }
}

export const geniusFixtureQueryOptions = (eventId: string, sportId: string, playerId: string, sessionToken: string) =>
  queryOptions({
    queryKey: ['streaming', 'geniusFixture', eventId, sportId],
    queryFn: async () => {
      const path = `v3/scoreboards/provider/streaming/${segments(eventId)}?sportId=${encodeURIComponent(sportId)}`;
      const response = accepted(
        await gatewayGet(endpointOf(path), resolvePlayerId(playerId, sessionToken), sessionToken),
        'Stream fixture',
        (error) => LiveStreamMonitoring.fetchFixtureFailed({ eventId, error, streamType: 'genius' }),
      );
      return safeParse(GeniusFixtureResponseSchema, await response.json(), 'GeniusFixtureResponse');
    },
  });

export const geniusStreamTokenQueryOptions = (
  eventId: string,
  fixtureId: string,
  sportId: string,
  playerId: string,
  sessionToken: string,
) =>
  queryOptions({
    queryKey: ['streaming', 'geniusToken', eventId, fixtureId],
    queryFn: async () => {
      const ids = segments(eventId, fixtureId, GENIUS_DELIVERY_TYPE, GENIUS_DURATION);
      const endpoint = endpointOf(
        `v3/scoreboards/tokens/streaming/genius/${ids}?sportId=${encodeURIComponent(sportId)}`,
      );
      // A bad status may still come with a body that holds the code, so this error is turned back
      // into a response. The clone leaves the error's own response unread; other errors are thrown
      // on.
      const response = await gatewayGet(endpoint, resolvePlayerId(playerId, sessionToken), sessionToken).catch(
        (error: unknown) => {
          if (error instanceof ResponseNotOKError) return error.response.clone();
          throw error;
        },
      );
      const body = await recordOrEmpty(response);
      // A status of 200 with the code BG-00001 is thrown as a refusal below. An entry without a
      // code counts as one only if the status is bad too.
      const refusal = firstError(body);
      // "Place a bet first" comes with the status 200.
      if (!response.ok || refusal?.code) {
        // A 503 with no readable body gives "Stream token fetch failed: 503" and no code. An empty
        // message is replaced by this text as well.
        const fallback = `Stream token fetch failed${response.ok ? '' : `: ${response.status}`}`;
        fail(new StreamTokenError(refusal?.message || fallback, refusal?.code), (error) =>
          LiveStreamMonitoring.fetchTokenFailed({ error, endpoint, streamType: 'genius' }),
        );
      }
      return safeParse(GeniusStreamTokenResponseSchema, body, 'GeniusStreamTokenResponse');
    },
  });

export const betRadarStreamQueryOptions = (streamId: string, playerId: string, sessionToken: string) =>
  queryOptions({
    queryKey: ['streaming', 'betRadar', streamId],
    queryFn: async () => {
      const report: Report = (error) =>
        LiveStreamMonitoring.fetchStreamFailed({ streamId, error, streamType: 'betRadar' });
      const endpoint = endpointOf(`v3/streaming/sportradar/${segments(streamId)}/hls`);
      const response = await gatewayGet(endpoint, resolvePlayerId(playerId, sessionToken), sessionToken);
      const body = await recordOrEmpty(accepted(response, 'Stream', report));
      // An empty url has to be caught here, because the schema would accept an empty string. A
      // missing one is reported as a stream failure in the same way.
      if (!body.url) fail(new Error('Stream fetch failed - Invalid url response'), report);
      return safeParse(BetRadarHlsResponseSchema, body, 'BetRadarHlsResponse');
    },
  });

export const imgTokenQueryOptions = (playerId: string, sessionToken: string) =>
  queryOptions({
    queryKey: ['streaming', 'imgToken', playerId],
    queryFn: async () => {
      const endpoint = endpointOf('v3/scoreboards/tokens/streaming/img');
      const response = accepted(await gatewayGet(endpoint, playerId, sessionToken), 'Stream token', (error) =>
        LiveStreamMonitoring.fetchTokenFailed({ error, endpoint, streamType: 'img' }),
      );
      return safeParse(IMGAuthTokenResponseSchema, await response.json(), 'IMGAuthTokenResponse');
    },
  });

/**
 * Token and timestamp stay out of the key, so the same stream keeps one cache entry when they
 * change.
 */
export const imgStreamQueryOptions = (streamId: string, token: string, timestamp: string) =>
  queryOptions({
    queryKey: ['streaming', 'imgStream', streamId],
    queryFn: async () => {
      const { imgStreamingApiRoot, imgOperatorId } = getSettings();
      // The vendor checks token and timestamp as the gateway wrote them, so they are not encoded again.
      const query = `auth=${token}&timestamp=${timestamp}&operatorId=${imgOperatorId}`;
      const response = accepted(
        await BasicClient.get(`${imgStreamingApiRoot}/api/v2/streaming/events/${segments(streamId)}/stream?${query}`, {
          Accept: '*/*',
          'Content-Type': 'application/json; charset=UTF-8',
          'Accept-Encoding': 'gzip, deflate',
        }),
        'Stream',
        (error) => LiveStreamMonitoring.fetchStreamFailed({ streamId, error, streamType: 'img' }),
      );
      return safeParse(IMGStreamResponseSchema, await response.json(), 'IMGStreamResponse');
    },
  });

/**
 * The key names no event, so all rows share one lookup. It stays fresh for 300,000 ms, which is
 * five minutes.
 */
export const dmaLocationQueryOptions = () =>
  queryOptions({
    queryKey: ['streaming', 'dmaLocation'],
    staleTime: DMA_CACHE_TTL_MS,
    queryFn: async () => {
      // No event is involved in this request, so 'location' fills the field that the report
      // demands.
      const response = accepted(await BasicClient.get(getSettings().dmaLocationUrl), 'DMA location', (error) =>
        LiveStreamMonitoring.dmaValidationFailed({ eventId: 'location', error }),
      );
      return safeParse(DMALocationResponseSchema, await response.json(), 'DMALocationResponse');
    },
  });

/**
 * The area is part of the key, so a viewer found in another one gets a new answer and not the
 * cached one for the area before.
 */
export const dmaValidationQueryOptions = (
  sportId: string,
  eventId: string,
  dma: string,
  playerId: string,
  sessionToken: string,
) =>
  queryOptions({
    queryKey: ['streaming', 'dmaValidation', eventId, dma],
    staleTime: DMA_CACHE_TTL_MS,
    queryFn: async () => {
      const path = `v3/scoreboards/tokens/streaming/genius/dma/${segments(sportId, brandCode, eventId, dma)}`;
      const response = accepted(await gatewayGet(endpointOf(path), playerId, sessionToken), 'DMA validation', (error) =>
        LiveStreamMonitoring.dmaValidationFailed({ eventId, error }),
      );
      return safeParse(DMAValidationResponseSchema, await response.json(), 'DMAValidationResponse');
    },
  });
