import { observable, opaqueObject } from '@varantis/state';

export interface Terms {
  bannerLink?: string | null;
  description?: string | null;
  termsAndConditions?: string | null;
}

export interface Award {
  id?: string;
  statusCode?: number;
  rewardType?: { key: string };
  rewardValue?: number;
}

export interface Stage {
  ordering: number;
  /** The stage's own achievement, by which progress and awards name it. */
  tailEntityId: string;
  optInStatus?: { points: number; percentageComplete?: number };
  strategies?: { pointsStrategy?: { pointsValue?: number | null } | null } | null;
  /** What it takes to get here from the start. */
  accumulatedPointInValue: number;
  reward?: {
    description: string;
    iconLink?: string;
    rewardValue: number;
    rewardType: { key: string };
    constraints: string[];
  };
  award?: Award;
}

export interface Mission {
  stages: Stage[];
  /** The award to claim for a stage. */
  awardsMap: Record<string, string>;
  endDate: string | null;
  termsData?: Terms;
}

export interface Accumulation {
  entityId: string | null;
  points: number;
  pointsValue: number;
  awardDate: string | null;
}

const empty = () => ({
  connection: 'disconnected' as 'connected' | 'disconnected',
  /** "SUBSCRIBED" once the player has joined; null while it isn't known. */
  subscription: null as string | null,
  mission: null as Mission | null,
  terms: null as Terms | null,
  accumulation: null as Accumulation | null,
  boost: null as { numeric: number } | null,
  status: 'idle' as 'idle' | 'loading' | 'ready' | 'error',
});

/** The player's game. Its screens read it; only the data feature writes. */
export const dominaraBuilder$ = observable({
  ...empty(),
  boostedRCCapEnabled: false,
  brand: null as 'vog' | 'vrn' | 'qmk' | 'bq' | null,
});

export const resetDominaraBuilderData = (): void => void dominaraBuilder$.assign(empty());

export const setMission = (mission: Mission | null): void =>
  dominaraBuilder$.mission.set(mission && opaqueObject(mission));

export interface StagePatch {
  entityId: string;
  optInStatus?: { points: number; percentageComplete?: number };
  award?: { id?: string; statusCode?: number };
}

/** News about one stage. False when the player's track has no such stage. */
export function applyStagePatch({ entityId, optInStatus, award }: StagePatch): boolean {
  const mission = dominaraBuilder$.mission.peek();
  const old = mission?.stages.find(({ tailEntityId }) => tailEntityId === entityId);
  if (!mission || !old) return false;
  const stage = { ...old };
  if (optInStatus) {
    stage.optInStatus = {
      points: optInStatus.points,
      percentageComplete: optInStatus.percentageComplete ?? old.optInStatus?.percentageComplete,
    };
  }
  if (award?.id !== undefined || award?.statusCode !== undefined) {
    stage.award = {
      ...old.award,
      ...(award.id !== undefined && { id: award.id }),
      ...(award.statusCode !== undefined && { statusCode: award.statusCode }),
    };
  }
  // An award that was issued a moment ago can be claimed under its own id.
  const awardsMap = award?.id ? { ...mission.awardsMap, [entityId]: award.id } : mission.awardsMap;
  const stages = mission.stages.map((other) => (other === old ? stage : other));
  setMission({ ...mission, stages, awardsMap });
  return true;
}
