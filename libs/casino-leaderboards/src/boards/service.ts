import { useQuery } from '@tanstack/react-query';
import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import { type CasinoRegion, useCasinoValidJurisdiction } from '@varantis/casino-bridge/region';
import { casinoLobbyBrandConfig, getSettings } from '@varantis/core-buildtime-config';
import { messageBus } from '@varantis/core-data-stream';
import { playerScope } from '@varantis/platform';
import { useIsFocused } from 'expo-router';
import { useEffect, useMemo, useState } from 'react';

import { LeaderboardsHttpV1V2Service } from '../api/LeaderboardsHttpV1V2Service';
import type { BoardInfo } from '../api/records';

const ROOT = 'leaderboards';
playerScope.register({ name: 'leaderboards', keys: [[ROOT]] });

/** The second brand's boards in Michigan have a name of their own. */
export const resolveLeaderboardsJurisdictionForBrand = (brand: string, jurisdiction: string): string =>
  brand === 'Quenmark' && jurisdiction === 'mi' ? 'qmkmi' : jurisdiction;

export function createService({ jurisdictionCode }: CasinoRegion): LeaderboardsHttpV1V2Service {
  const url = getSettings().leaderboardsApiUrl;
  const brand = casinoLobbyBrandConfig.brandHeader;
  return new LeaderboardsHttpV1V2Service({
    apiV1Url: url,
    apiNoAuthUrl: url,
    apiV2Url: url,
    apiInfoUrl: url,
    brand,
    jurisdiction: resolveLeaderboardsJurisdictionForBrand(brand, jurisdictionCode),
  });
}

/** Who plays: their id, nothing for a guest, and undefined while the session is being restored. */
export function useLeaderboardPlayer(): string | null | undefined {
  const read = () => {
    const session = messageBus.last(sessionStateTopic);
    if (!session) return undefined;
    return session.status === 'loggedIn' ? session.playerId : null;
  };
  const [player, setPlayer] = useState(read);
  useEffect(() => messageBus.on(sessionStateTopic, () => setPlayer(read())), []);
  return player;
}

/** The service of this region, or nothing where there is no casino. `source` names the caller in reports. */
export function useLeaderboardsService(source: string) {
  const jurisdiction = useCasinoValidJurisdiction(source);
  const region = jurisdiction.status === 'valid' ? jurisdiction.region : undefined;
  const service = useMemo(() => region && createService(region), [region]);
  return { service, place: region?.jurisdictionCode };
}

/** A board that the player has joined comes first; otherwise the more important one. */
export const sortBoards = (boards: readonly BoardInfo[]): BoardInfo[] =>
  [...boards].sort((one, other) => {
    const isJoined = Number(other.status === 'ACTIVATED') - Number(one.status === 'ACTIVATED');
    return isJoined || other.priority - one.priority;
  });

export const boardKeys = {
  list: (place?: string, player?: string | null) => [ROOT, 'list', place, player],
  completed: (place?: string, player?: string | null) => [ROOT, 'completed', place, player],
  board: (place: string | undefined, player: string | null | undefined, boardId: string) => [
    ROOT,
    'board',
    place,
    player,
    boardId,
  ],
  scores: (
    place: string | undefined,
    player: string | null | undefined,
    boardId: string,
    isRunning: boolean,
    page: number,
  ) => [ROOT, 'scores', place, player, boardId, isRunning, page],
  all: [ROOT],
};

const MINUTE = 60_000;

export function useBoards(source: string) {
  const { service, place } = useLeaderboardsService(source);
  const player = useLeaderboardPlayer();
  // Whoever comes back from a game may have another rank.
  const isFocused = useIsFocused();
  return useQuery({
    queryKey: boardKeys.list(place, player),
    queryFn: async () => sortBoards(await service!.getCurrentBoards(player !== null)),
    enabled: Boolean(service) && player !== undefined && isFocused,
    staleTime: MINUTE,
  });
}

export function useCompletedBoards(source: string, isWanted: boolean) {
  const { service, place } = useLeaderboardsService(source);
  const player = useLeaderboardPlayer();
  return useQuery({
    queryKey: boardKeys.completed(place, player),
    queryFn: () => service!.getCompletedBoards(),
    enabled: Boolean(service && player) && isWanted,
  });
}

export function useHowToPlaySlug(source: string): string | null {
  const { service, place } = useLeaderboardsService(source);
  const { data } = useQuery({
    queryKey: ['leaderboardsHelp', place],
    queryFn: () => service!.getHowToPlaySlug(),
    enabled: Boolean(service),
  });
  return data ?? null;
}
