/*
 * Holds the state of the entry tile and works it out from the player's mission. The state has
 * three parts that change apart from each other: what follows from the mission, how a claim is
 * going, and whether the tile is hidden. writeStoreFromMission fills the first part by choosing
 * one stage to show; the tile's machine sets the others, and the components only read.
 */
import { observable } from '@varantis/state';

import {
  findRCBoost,
  isDominaraBuilderCompleted,
  isStageClaimable,
  isStageGeoUnavailable,
  pointsOf,
  targetOf,
  titleOf,
} from '../data/missionRules';
import type { Mission, Stage } from '../data/store';

type EntryTileStatus = 'notOptin' | 'processing' | 'claimable' | 'completed';

/** The one stage that the tile is about. */
export interface StageDisplay {
  description: string;
  /** The same as the vendor's editor wrote it. */
  html?: string;
  iconLink?: string;
  points: number;
  target: number;
  /**
   * The points from the start of the track to the end of this stage, whereas the target is this
   * stage's share: 300 with a target of 200 leaves 100 for the stages before.
   */
  accumulatedTotal: number;
  /**
   * Without it the reward can't be claimed from the tile.
   */
  awardId?: string;
}

/**
 * The values while there is no mission. The casts widen the types, which would otherwise admit
 * only these first values.
 */
const fromMission = {
  status: 'notOptin' as EntryTileStatus,
  currentStage: null as StageDisplay | null,
  endDate: null as string | null,
  rcBoost: '0%',
  rcBoostIconLink: undefined as string | undefined,
};
/**
 * Kept apart so that an update of the mission can leave a claim as it is.
 */
const claim = { isClaiming: false, justClaimed: false, claimError: false };

export const entryTile$ = observable({ ...fromMission, ...claim, hidden: false });

export const clearClaim = (): void => void entryTile$.assign(claim);

function buildStageDisplay(stage: Stage, awardsMap: Mission['awardsMap']): StageDisplay {
  // The mission's map of awards goes first, and the stage's own award is used only when the map
  // has no entry.
  const { reward, award, tailEntityId, accumulatedPointInValue } = stage;
  return {
    description: titleOf(stage),
    html: reward?.description,
    iconLink: reward?.iconLink,
    points: pointsOf(stage),
    target: targetOf(stage),
    accumulatedTotal: accumulatedPointInValue,
    awardId: awardsMap[tailEntityId] ?? award?.id,
  };
}

/**
 * Takes the earliest stage that can be claimed or is still being filled; a stage that is full but
 * not claimable is passed over. After stages of 100/100 already claimed and 40/200, the tile shows
 * the second as "processing".
 */
export function deriveEntryTileStatus(
  { stages, awardsMap }: Pick<Mission, 'stages' | 'awardsMap'>,
  jurisdiction: string,
  isCasinoJurisdiction: boolean,
): { status: EntryTileStatus; currentStage: StageDisplay | null } {
  if (isDominaraBuilderCompleted(stages, jurisdiction, isCasinoJurisdiction)) {
    return { status: 'completed', currentStage: null };
  }
  // The first stage is where everybody begins.
  for (const stage of stages.slice(1)) {
    // Stages that can't be had in this place are skipped, so the tile goes on to a later one
    // instead of stopping there.
    if (isStageGeoUnavailable(stage, jurisdiction, isCasinoJurisdiction)) continue;
    const status = isStageClaimable(stage) ? 'claimable' : pointsOf(stage) < targetOf(stage) ? 'processing' : undefined;
    if (status) return { status, currentStage: buildStageDisplay(stage, awardsMap) };
  }
  return { status: 'notOptin', currentStage: null };
}

export function writeStoreFromMission(
  mission: Mission | null,
  jurisdiction: string,
  isCasinoJurisdiction: boolean,
): void {
  // Without a mission the claim flags are reset too, as there is no stage left for them to belong
  // to. The hidden flag stays.
  if (!mission) {
    entryTile$.assign({ ...fromMission, ...claim });
    return;
  }
  const { display, iconLink } = findRCBoost(mission.stages);
  // Leaves the claim flags out on purpose: a mission that arrives after a failed claim must not
  // wipe the error.
  entryTile$.assign({
    ...deriveEntryTileStatus(mission, jurisdiction, isCasinoJurisdiction),
    endDate: mission.endDate,
    rcBoost: display,
    rcBoostIconLink: iconLink,
  });
}
