/*
 * Two hooks ask the v3 scoreboard endpoints under which provider and id a competition or an event
 * is known. Both read the effective jurisdiction, wait until the ids they need are there, and turn
 * an answer without a usable mapping into a `NothingThereError`, so a reader sees an error rather
 * than empty data. The first accepts an id with its provider; the second accepts a list of streams
 * as well.
 */
import { useEffectiveJurisdiction } from '@varantis/core-jurisdiction';
import { buildApiEndpoint, pathSegment, sbApiKeys } from '../api';
import { getJson, NothingThereError, SCOREBOARD_MAPPING_KEY, useSportsbookQuery } from '../queries/sportsbookQuery';

type Id = string | null | undefined;

/** Under which id a scoreboard or video provider knows an event or a competition. */
export interface ScoreboardMapping {
  id?: string;
  provider?: string;
  streams?: { provider: string; id: string }[];
}

const competitionPath = (sportId: Id, competitionId: Id) =>
  `v3/scoreboards/${pathSegment(sportId ?? '')}/competitions/${pathSegment(competitionId ?? '')}`;

export function useScoreboardConfigQuery({ sportId, competitionId }: { sportId: Id; competitionId: Id }) {
  const { jurisdictionCode } = useEffectiveJurisdiction();
  return useSportsbookQuery({
    queryKey: sbApiKeys.scoreboardConfig(jurisdictionCode, sportId, competitionId),
    enabled: Boolean(sportId && competitionId && jurisdictionCode),
    staleTime: 5_000,
    structuralSharing: true,
    queryFn: async ({ signal }) => {
      const mapping = (await getJson(buildApiEndpoint(jurisdictionCode, competitionPath(sportId, competitionId)), {
        signal,
        notOkMessage: 'Scoreboard config response was not ok',
      })) as ScoreboardMapping | null;
      if (!mapping?.id || !mapping.provider) throw new NothingThereError('Scoreboard data not found');
      return mapping;
    },
  });
}

export function useScoreboardProviderQuery({
  eventId,
  sportId,
  competitionId,
  useCompetition: byCompetition = false,
  enabled = true,
}: {
  eventId: Id;
  sportId: Id;
  competitionId?: Id;
  useCompetition?: boolean;
  enabled?: boolean;
}) {
  const { jurisdictionCode } = useEffectiveJurisdiction();
  // A missing id becomes an empty string, which keeps the query disabled. With `useCompetition`
  // set and no `competitionId` nothing is asked, even when an `eventId` was given.
  const id = (byCompetition ? competitionId : eventId) ?? '';
  return useSportsbookQuery({
    queryKey: [SCOREBOARD_MAPPING_KEY, id, sportId],
    enabled: enabled && Boolean(id && sportId && jurisdictionCode),
    staleTime: 60_000,
    structuralSharing: true,
    queryFn: async ({ signal }) => {
      const path = byCompetition
        ? competitionPath(sportId, id)
        : `v3/scoreboards/${pathSegment(sportId ?? '')}/${pathSegment(id)}`;
      const mapping = (await getJson(buildApiEndpoint(jurisdictionCode, path), {
        signal,
        notOkMessage: 'Scoreboard provider response was not ok',
      })) as ScoreboardMapping | null;
      // An empty `streams` array passes, so a reader can get a mapping without a stream in it. `{
      // id: '5' }` alone is refused, as it names no provider.
      if (!mapping || !(Array.isArray(mapping.streams) || (mapping.id && mapping.provider))) {
        throw new NothingThereError('Invalid scoreboard provider response: missing streams or id/provider');
      }
      return mapping;
    },
  });
}
