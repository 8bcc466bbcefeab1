import type { Mission, Stage } from '../store';

interface Sample {
  target: number;
  points?: number;
  /** The vendor's state of the award. */
  award?: number;
  type?: string;
  places?: string[];
}

/** For tests: a track whose stages are "s0", "s1" and so on, with the awards "a0", "a1". */
export function sampleMission(samples: readonly Sample[]): Mission {
  let total = 0;
  const stages = samples.map(({ target, points = 0, award, type = 'bonus-bet', places = [] }, ordering): Stage => {
    total += target;
    return {
      ordering,
      tailEntityId: `s${ordering}`,
      accumulatedPointInValue: total,
      optInStatus: { points },
      strategies: { pointsStrategy: { pointsValue: target } },
      reward: {
        description: `<p>Reward ${ordering}</p>`,
        rewardValue: 0.25,
        rewardType: { key: type },
        constraints: places,
      },
      award: award === undefined ? undefined : { id: `a${ordering}`, statusCode: award },
    };
  });
  return { stages, awardsMap: {}, endDate: '2030-01-31T05:59:59Z' };
}
