/*
 * Fetches what a player needs to start. A Genius stream takes two linked queries, the fixture and
 * then a token for it; an IMG stream gets token and address within one query, and a Sportradar
 * stream needs a single request. Each hook folds its requests into one loading and error state,
 * with a `refetch` that renews them.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { extractGeniusFixtureId, resolveStreamType } from '../streamAvailability/providers';
import type { StreamInfo } from '../streamAvailability/schemas';
import {
  betRadarStreamQueryOptions,
  geniusFixtureQueryOptions,
  geniusStreamTokenQueryOptions,
  imgStreamQueryOptions,
  imgTokenQueryOptions,
  StreamTokenError,
} from '../streamAvailability/streamQueries';
import { useViewer } from '../streamAvailability/useViewer';

// A refusal is shown at once, with its own way to try again.
const AT_ONCE = { retry: false };

export function useGeniusStreamToken(eventId: string, sportId: string, enabled: boolean) {
  const client = useQueryClient();
  const { playerId, sessionToken } = useViewer();
  const fixtureOptions = geniusFixtureQueryOptions(eventId, sportId, playerId, sessionToken);
  const fixture = useQuery({ ...fixtureOptions, ...AT_ONCE, enabled });
  const fixtureId = fixture.data
    ? extractGeniusFixtureId(fixture.data.provider, fixture.data.id, fixture.data.streams)
    : null;
  const tokenOptions = geniusStreamTokenQueryOptions(eventId, fixtureId ?? '', sportId, playerId, sessionToken);
  // Stays off until the fixture has given an id, then starts by itself.
  const token = useQuery({ ...tokenOptions, ...AT_ONCE, enabled: enabled && Boolean(fixtureId) });

  return {
    fixtureId,
    tokenData: token.data ? JSON.stringify(token.data) : null,
    isLoading: fixture.isLoading || token.isLoading,
    isFetching: fixture.isFetching || token.isFetching,
    error: fixture.error ?? token.error,
    errorCode: (token.error instanceof StreamTokenError && token.error.code) || null,
    // Without a fixture id only the fixture is asked again, and the token follows from its answer.
    // With one, both are renewed.
    async refetch(): Promise<void> {
      const stale = fixtureId ? [fixtureOptions, tokenOptions] : [fixtureOptions];
      await Promise.all(stale.map(({ queryKey }) => client.invalidateQueries({ queryKey })));
    },
  };
}

/** The playable URL of a Sportradar or IMG stream. */
export function useStreamAddress(stream: StreamInfo | undefined, enabled: boolean) {
  const client = useQueryClient();
  const { playerId, sessionToken } = useViewer();
  // The stream's own provider decides. For no stream, or one of another type, neither query below
  // is enabled.
  const streamType = resolveStreamType(undefined, stream && [stream]);
  const streamId = stream?.id ?? '';

  const betRadar = useQuery({
    ...betRadarStreamQueryOptions(streamId, playerId, sessionToken),
    ...AT_ONCE,
    enabled: enabled && streamType === 'betRadar',
  });
  const tokenOptions = imgTokenQueryOptions(playerId, sessionToken);
  const img = useQuery({
    queryKey: imgStreamQueryOptions(streamId, '', '').queryKey,
    // One query for both requests: the stream's key holds no token, so a new token alone would not renew it.
    queryFn: async (context) => {
      const { token, timestamp } = await client.fetchQuery({ ...tokenOptions, ...AT_ONCE });
      return imgStreamQueryOptions(streamId, token, timestamp).queryFn!(context);
    },
    ...AT_ONCE,
    enabled: enabled && streamType === 'img',
  });

  const { isLoading, isFetching, error, refetch } = streamType === 'img' ? img : betRadar;
  return {
    streamType,
    url: (streamType === 'img' ? img.data?.hlsUrl : betRadar.data?.url) || null,
    isLoading,
    isFetching,
    error,
    async refetch(): Promise<void> {
      // A query's `refetch` ignores `enabled`, so without this guard an unsupported stream would
      // send a Sportradar request.
      if (streamType !== 'img' && streamType !== 'betRadar') return;
      // Comes first, because the IMG query takes its token through the cache: once marked stale,
      // the token is fetched anew by the refetch below.
      await client.invalidateQueries({ queryKey: tokenOptions.queryKey });
      await refetch();
    },
  };
}
