/*
 * Runs the rules of the mission, the entry tile and the progress track on small missions, mostly
 * made by sampleMission from a target, points, an award status, a reward type and places. One
 * table goes through the states of the tile, and the later tests take up places, boosts, positions
 * on the track and the building of stages from raw vendor data. Award status 15 stands for
 * claimable and 55 for claimed throughout, as in the rules.
 */
import { deriveEntryTileStatus } from '../tile/entryTile';
import { buildTiles, findCurrentStageIndex, findNextClaimableIndex, stagesFilled } from '../track/progressTrack';
import { findRCBoost, isDominaraBuilderCompleted } from './missionRules';
import { buildStages } from './missionService';
import { sampleMission } from './testing/sampleMission';

/**
 * A target of 0 is reached without points, as 0 >= 0, so this stage never holds back completion.
 */
const start = { target: 0 };
const full = { target: 100, points: 100 };

describe('the tile shows', () => {
  it.each([
    ['an invitation without a mission', [], 'notOptin', undefined],
    ['an invitation on the first stage alone', [start], 'notOptin', undefined],
    ['the stage that is being filled', [start, { target: 100, points: 50 }], 'processing', 's1'],
    [
      'a reward that can be claimed, before the next stage',
      [start, { ...full, award: 15 }, { target: 9 }],
      'claimable',
      's1',
    ],
    [
      'the next stage after a reward that was claimed',
      [start, { ...full, award: 55 }, { target: 9 }],
      'processing',
      's2',
    ],
    ['no boost to claim', [start, { ...full, award: 15, type: 'rcb_25' }, { target: 9 }], 'processing', 's2'],
    ['the last reward before it is all done', [start, { ...full, award: 15 }], 'claimable', 's1'],
    [
      'that all is done, boosts aside',
      [start, { ...full, award: 55 }, { ...full, award: 15, type: 'rcb' }],
      'completed',
      undefined,
    ],
    [
      'that all is done, but for what is offered elsewhere',
      [start, full, { target: 9, places: ['casino'] }],
      'completed',
      undefined,
    ],
    [
      'nothing that is offered elsewhere',
      [start, { ...full, award: 15, places: ['nj'] }, { target: 9 }],
      'processing',
      's2',
    ],
  ])('%s', (_what, samples, status, stageId) => {
    const mission = sampleMission(samples);
    const found = deriveEntryTileStatus(mission, 'ms', false);
    // 's1' gives 1 and so "Reward 1". Without a stage this is NaN, which goes unused because null
    // is expected then.
    const index = Number(stageId?.slice(1));
    expect(found).toMatchObject({ status, currentStage: stageId ? { description: `Reward ${index}` } : null });
  });
});

it('offers casino rewards in casino states, and others where they are named', () => {
  const { stages } = sampleMission([start, full, { target: 9, places: ['casino', 'ms'] }]);
  expect(isDominaraBuilderCompleted(stages, 'ms', false)).toBe(false);
  expect(isDominaraBuilderCompleted(stages, 'nj', true)).toBe(false);
  // In tn the third stage drops out, and the two that are left are both reached with nothing to
  // claim.
  expect(isDominaraBuilderCompleted(stages, 'tn', false)).toBe(true);
});

it('counts the highest boost that was reached', () => {
  const { stages } = sampleMission([start, { ...full, type: 'rcb_25' }, { target: 9, type: 'rcb_50' }]);
  // The boost that isn't reached becomes the higher one, so 25% comes out only if findRCBoost
  // leaves out unreached stages.
  stages[2]!.reward!.rewardValue = 0.5;
  expect(findRCBoost(stages)).toMatchObject({ display: '25%', numeric: 0.25 });
  expect(findRCBoost([])).toMatchObject({ display: '0%', numeric: 0 });
});

it('names a boost that comes without a description', () => {
  const { stages, awardsMap } = sampleMission([start, { ...full, type: 'rcb_25' }]);
  stages[1]!.reward!.description = '';
  expect(buildTiles({ stages, awardsMap }, 'ms', false)[1]?.title).toBe('25% Reward Credit Boost');
});

it('finds its way along the track', () => {
  const mission = sampleMission([
    start,
    { ...full, award: 55 },
    { ...full, award: 15 },
    { ...full, award: 15 },
    { target: 100, points: 50 },
  ]);
  const tiles = buildTiles(mission, 'ms', false);
  expect(tiles.map(({ state }) => state)).toEqual(['start', 'done', 'claimable', 'claimable', 'current']);
  // The first reward to claim, at 2, comes before the stage being filled, at 4.
  expect(findCurrentStageIndex(tiles)).toBe(2);
  // The search starts after the given index: from 2 it finds 3, and from 3 there is nothing more,
  // hence -1.
  expect(findNextClaimableIndex(tiles, 2)).toBe(3);
  expect(findNextClaimableIndex(tiles, 3)).toBe(-1);
  // Three full stages after the start, and 50 of 100 points in the last: 3 + 0.5.
  expect(stagesFilled(tiles)).toBe(3.5);
});

it('puts stages in order, sums their targets, and passes over an old award that was claimed', () => {
  const node = (entityId: string, pointsValue: number) => ({
    entityId,
    strategies: { pointsStrategy: { pointsValue } },
  });
  // The edges arrive as 2, 0, 1, so the right order can only come from sorting by ordering.
  const graph = {
    data: {
      graphs: [{ edges: [2, 0, 1].map((ordering) => ({ ordering, tailEntityId: `s${ordering}` })) }],
      nodes: [node('s0', 100), node('s1', 200), node('s2', 300)],
    },
  };
  // Newest first, the order in which the service asks for awards.
  const awards = [
    { id: 'newest', entityId: 's1', statusCode: 15 },
    { id: 'older', entityId: 's1', statusCode: 15 },
    { id: 'claimed', entityId: 's1', statusCode: 55 },
  ];
  const { stages, awardsMap } = buildStages(graph, [], awards);
  expect(stages.map(({ tailEntityId, accumulatedPointInValue }) => [tailEntityId, accumulatedPointInValue])).toEqual([
    ['s0', 100],
    ['s1', 300],
    ['s2', 600],
  ]);
  // 'newest' is written first and 'older' replaces it, while the claimed award is skipped.
  expect(awardsMap).toEqual({ s1: 'older' });
});
