import { observable } from '@varantis/state';

import {
  isBoost,
  isClaimedStatusCode,
  isStageClaimable,
  isStageGeoUnavailable,
  pointsOf,
  targetOf,
  titleOf,
} from '../data/missionRules';
import type { Mission } from '../data/store';

export interface TrackTile {
  id: string;
  title: string;
  iconLink?: string;
  isBoost: boolean;
  /** From the start of the track to this stage. */
  total: number;
  points: number;
  target: number;
  /** "done" is claimed, or a boost that works by itself; "reached" still waits for its award. */
  state: 'start' | 'done' | 'claimable' | 'reached' | 'current' | 'ahead';
  awardId?: string;
  /** Offered elsewhere only: it can be seen here, but not claimed. */
  isElsewhere: boolean;
}

export const progressTrack$ = observable({
  stages: [] as TrackTile[],
  claimingAwardId: null as string | null,
  claimErrorAwardId: null as string | null,
  /** The tile whose award was claimed a moment ago. */
  successTileId: null as string | null,
  geoModalOpen: false,
});

export function buildTiles(
  { stages, awardsMap }: Pick<Mission, 'stages' | 'awardsMap'>,
  jurisdiction: string,
  isCasinoJurisdiction: boolean,
): TrackTile[] {
  const current = stages.findIndex((stage, index) => index > 0 && pointsOf(stage) < targetOf(stage));
  return stages.map((stage, index) => {
    const stateOf = (): TrackTile['state'] => {
      if (index === 0) return 'start';
      if (index === current) return 'current';
      if (pointsOf(stage) < targetOf(stage)) return 'ahead';
      if (isBoost(stage) || isClaimedStatusCode(stage.award?.statusCode)) return 'done';
      return isStageClaimable(stage) ? 'claimable' : 'reached';
    };
    return {
      id: stage.tailEntityId,
      title: titleOf(stage),
      iconLink: stage.reward?.iconLink,
      isBoost: isBoost(stage),
      total: stage.accumulatedPointInValue,
      points: pointsOf(stage),
      target: targetOf(stage),
      state: stateOf(),
      awardId: awardsMap[stage.tailEntityId] ?? stage.award?.id,
      isElsewhere: isStageGeoUnavailable(stage, jurisdiction, isCasinoJurisdiction),
    };
  });
}

/** What the player is at: a reward to claim here, or else the stage that is being filled. */
export function findCurrentStageIndex(tiles: readonly TrackTile[]): number {
  const index = tiles.findIndex(
    ({ state, isElsewhere }) => (state === 'claimable' && !isElsewhere) || state === 'current',
  );
  return index < 0 ? tiles.length - 1 : index;
}

export const findNextClaimableIndex = (tiles: readonly TrackTile[], start: number): number =>
  tiles.findIndex(({ state, isElsewhere }, index) => index > start && state === 'claimable' && !isElsewhere);

/** How many tiles the gold reaches across, the one that is being filled in part. */
export function stagesFilled(tiles: readonly TrackTile[]): number {
  const current = tiles.findIndex(({ state }) => state === 'current');
  if (current < 0) return Math.max(0, tiles.length - 1);
  const { points, target } = tiles[current]!;
  return current - 1 + (target > 0 ? points / target : 0);
}
