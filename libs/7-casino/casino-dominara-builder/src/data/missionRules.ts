import type { Stage } from './store';
import { textOf } from './textOf';

/** From 35 to 100 the vendor counts an award as claimed. */
export const isClaimedStatusCode = (code = 0): boolean => code >= 35 && code <= 100;
/** The one state in which an award can be claimed. */
const CLAIMABLE = 15;

export const targetOf = (stage: Stage): number => stage.strategies?.pointsStrategy?.pointsValue ?? 0;
export const pointsOf = (stage: Stage): number => stage.optInStatus?.points ?? 0;
const isReached = (stage: Stage) => pointsOf(stage) >= targetOf(stage);
/** A boost of reward credits works by itself: nobody claims it. */
export const isBoost = (stage: Stage): boolean => stage.reward?.rewardType.key.startsWith('rcb') ?? false;

/** What the player gets. The vendor may give a boost without words. */
export function titleOf(stage: Stage): string {
  const boost =
    isBoost(stage) && stage.reward ? `${Math.round(stage.reward.rewardValue * 100)}% Reward Credit Boost` : '';
  return textOf(stage.reward?.description) || boost;
}

/** A reward names the places where it is offered: "casino" for the casino's, or single codes. */
export function isStageGeoUnavailable(stage: Stage, jurisdiction: string, isCasinoJurisdiction: boolean): boolean {
  const places = stage.reward?.constraints ?? [];
  if (places.length === 0) return false;
  return !places.includes(jurisdiction) && !(isCasinoJurisdiction && places.includes('casino'));
}

export const isStageClaimable = (stage: Stage): boolean =>
  isReached(stage) && stage.award?.statusCode === CLAIMABLE && !isBoost(stage);

/** The vendor tells first that a stage is full, and a moment later of its award. */
export const isAwardDue = (stage: Stage): boolean =>
  targetOf(stage) > 0 && isReached(stage) && stage.reward !== undefined && !isBoost(stage) && !stage.award;

/** Everything that is offered here has been reached, and nothing is left to claim. */
export function isDominaraBuilderCompleted(
  stages: readonly Stage[],
  jurisdiction: string,
  isCasinoJurisdiction: boolean,
): boolean {
  const offered = stages.filter((stage) => !isStageGeoUnavailable(stage, jurisdiction, isCasinoJurisdiction));
  return offered.length > 1 && offered.every((stage) => isReached(stage) && !isStageClaimable(stage));
}

interface RCBoost {
  /** As in "25%". */
  display: string;
  numeric: number;
  iconLink?: string;
}

/** The highest boost that the player has reached. */
export function findRCBoost(stages: readonly Stage[]): RCBoost {
  const reached = stages.filter((stage) => isBoost(stage) && isReached(stage));
  const best = reached.reduce<Stage | undefined>(
    (highest, stage) => ((stage.reward?.rewardValue ?? 0) > (highest?.reward?.rewardValue ?? 0) ? stage : highest),
    undefined,
  );
  const numeric = best?.reward?.rewardValue ?? 0;
  return { display: `${Math.round(numeric * 100)}%`, numeric, iconLink: best?.reward?.iconLink };
}

const BOOSTED_CREDITS_CAP = 75_000;

export const hasBoostedRCRemaining = (options: {
  points: number;
  boostMultiplier: number;
  capEnabled: boolean;
}): boolean => !options.capEnabled || options.points * options.boostMultiplier < BOOSTED_CREDITS_CAP;
