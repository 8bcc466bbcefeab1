/*
 * Asks the vendor for the mission, the points gathered, the subscription and claims, and turns the
 * answers into the shapes of the store. A mission takes three steps, each needing the ids from the
 * one before: the achievement, its graph, then rewards and awards together, which buildStages
 * joins by entity id. Reads of the mission and the accumulation fall back to empty values when an
 * answer is missing, while a failed subscription read or claim rejects and is left to the caller.
 */
import type { z } from 'zod';

import { DominaraBuilderRpcError, ziqniRpc, ziqniRpcGraceful } from '../vendor/rpc';
import {
  AccumulationResponseSchema,
  AchievementsResponseSchema,
  AwardsResponseSchema,
  ClaimResponseSchema,
  GraphResponseSchema,
  RewardsResponseSchema,
  SubscriptionsResponseSchema,
} from '../vendor/schemas';
import { isClaimedStatusCode } from './missionRules';
import type { Accumulation, Mission, Stage, Terms } from './store';

const NEWEST_FIRST = [{ queryField: 'created', order: 'Desc' }];
/** Those that run. */
const ACTIVE = { moreThan: 20, lessThan: 30 };

/**
 * Both the mission and the accumulation are achievements, told apart by tag. With the newest
 * first, callers take the first entry of the answer.
 */
const achievementFilter = (tag: string, limit: number, constraints: string[]) => ({
  achievementFilter: {
    tags: [tag],
    productTagsFilter: [],
    ids: [],
    status: [],
    sortBy: NEWEST_FIRST,
    skip: 0,
    limit,
    statusCode: ACTIVE,
    constraints,
  },
});

type Graph = z.output<typeof GraphResponseSchema>;
type Rewards = z.output<typeof RewardsResponseSchema>['data'];
type Awards = z.output<typeof AwardsResponseSchema>['data'];

/** The track, in its order, each stage with what it gives and what the player has of it. */
export function buildStages(graph: Graph, rewards: Rewards, awards: Awards): Pick<Mission, 'stages' | 'awardsMap'> {
  // Copied before sorting, because sort works in place and would reorder the vendor's answer. Only
  // the first graph counts.
  const edges = [...(graph.data?.graphs?.[0]?.edges ?? [])].sort((one, other) => one.ordering - other.ordering);
  const nodes = new Map((graph.data?.nodes ?? []).map((node) => [node.entityId, node]));
  const awardsMap: Record<string, string> = {};
  // The newest come first, so the oldest that can still be claimed stays.
  for (const { id, entityId, statusCode } of awards) {
    // A missing status counts as 0 and so as unclaimed. A stage whose awards are all claimed gets
    // no entry here.
    if (entityId && !isClaimedStatusCode(statusCode ?? 0)) awardsMap[entityId] = id;
  }
  let accumulated = 0;
  const stages = edges.flatMap(({ ordering, tailEntityId }): Stage[] => {
    // An edge that leads nowhere makes no stage and adds nothing to the running total.
    if (!tailEntityId) return [];
    const node = nodes.get(tailEntityId);
    // Targets of 100, 200 and 300 give totals of 100, 300 and 600. A stage without a node or a
    // points target adds 0.
    accumulated += node?.strategies?.pointsStrategy?.pointsValue ?? 0;
    const reward = rewards.find(({ entityId }) => entityId === tailEntityId);
    const open = awards.find(({ id }) => id === awardsMap[tailEntityId]);
    // With nothing left open, the first award of the stage stands in, so a claimed stage still
    // carries its claimed status. Statuses 15, 15 and 55 on one stage give the second award, and
    // 55 alone gives that one.
    const award = open ?? awards.find(({ entityId }) => entityId === tailEntityId);
    return [
      {
        ordering,
        tailEntityId,
        strategies: node?.strategies,
        accumulatedPointInValue: accumulated,
        optInStatus: node?.optInStatus
          ? {
              points: node.optInStatus.points ?? 0,
              percentageComplete: node.optInStatus.percentageComplete ?? undefined,
            }
          : undefined,
        reward: reward && {
          description: reward.description ?? '',
          iconLink: reward.iconLink ?? undefined,
          rewardValue: reward.rewardValue ?? 0,
          rewardType: { key: reward.rewardType?.key ?? '' },
          constraints: reward.constraints ?? [],
        },
        award: award && {
          id: award.id,
          statusCode: award.statusCode ?? 0,
          rewardType: { key: award.rewardType?.key ?? '' },
          rewardValue: award.rewardValue ?? 0,
        },
      },
    ];
  });
  return { stages, awardsMap };
}

/**
 * Picks the three text fields, so the rest of the achievement doesn't travel along. When all three
 * are empty the result is undefined, which the data machine stores as null.
 */
function termsOf(achievement: Terms | undefined): Terms | undefined {
  if (!achievement) return undefined;
  const { bannerLink, description, termsAndConditions } = achievement;
  return bannerLink || description || termsAndConditions ? { bannerLink, description, termsAndConditions } : undefined;
}

/**
 * Shared by every empty answer, and the spread in fetchMission copies it only one level deep. Its
 * array and map must not be changed in place, or later answers would show the change.
 */
const NOTHING: Mission = { stages: [], awardsMap: {}, endDate: null };

/** Everything that the game asks of its vendor. */
export const missionService = {
  async fetchSubscriptionStatus(subscriptionKey: string): Promise<string> {
    const parameters = { subscriptionKey };
    const { data } = await ziqniRpc('SubscriptionsApiWs', 'subscriptionsList', parameters, SubscriptionsResponseSchema);
    // An empty list means that the player has no such subscription. A failed call rejects instead,
    // and the data machine then keeps the status it has.
    return data[0]?.status ?? 'UNSUBSCRIBED';
  },

  /** Without stages when there is no mission, or when the vendor doesn't answer in time. */
  async fetchMission(missionConstraint: string): Promise<Mission> {
    const found = await ziqniRpcGraceful(
      'AchievementsApiWs',
      'getAchievements',
      achievementFilter('dominarabuilder', 20, [missionConstraint]),
      AchievementsResponseSchema,
    );
    const achievement = found?.data[0];
    if (!achievement) return NOTHING;
    // From here on a missing answer still brings back the end date and the terms, just without
    // stages.
    const mission = {
      ...NOTHING,
      endDate: achievement.scheduling?.endDate ?? null,
      termsData: termsOf(achievement),
    };
    const graph = await ziqniRpcGraceful(
      'GraphsApiWs',
      'getGraph',
      {
        ids: [achievement.id],
        entityType: 'Achievement',
        includes: ['description', 'scheduling', 'termsAndConditions'],
      },
      GraphResponseSchema,
    );
    const edges = graph?.data?.graphs?.[0]?.edges ?? [];
    // Edges without an entity drop out here, as they do in buildStages. With no ids left there is
    // nothing to ask rewards or awards for.
    const entityIds = edges.flatMap(({ tailEntityId }) => tailEntityId ?? []);
    if (!graph || entityIds.length === 0) return mission;
    // Neither request needs the other's answer, so they run side by side.
    const [rewards, awards] = await Promise.all([
      ziqniRpcGraceful(
        'RewardsApiWs',
        'getRewards',
        { entityFilter: [{ entityType: 'Achievement', entityIds }], skip: 0, limit: 20 },
        RewardsResponseSchema,
      ),
      ziqniRpcGraceful(
        'AwardsApiWs',
        'getAwards',
        { awardFilter: { entityIds, sortBy: NEWEST_FIRST, skip: 0, limit: 50, constraints: [] } },
        AwardsResponseSchema,
      ),
    ]);
    // A track without them would look as if nothing were left to claim.
    if (!rewards || !awards) return mission;
    // The order of the spreads matters: the built stages and awardsMap replace the empty ones in
    // mission.
    return { ...mission, ...buildStages(graph, rewards.data, awards.data) };
  },

  // Without an answer the id is null and the points are 0. The data machine compares entityId with
  // that of each push to decide whether new points belong here.
  async fetchAccumulation(): Promise<Accumulation> {
    const found = await ziqniRpcGraceful(
      'AchievementsApiWs',
      'getAchievements',
      achievementFilter('dbaccumulation', 1, []),
      AccumulationResponseSchema,
    );
    const achievement = found?.data[0];
    return {
      entityId: achievement?.id ?? null,
      points: achievement?.optInStatus?.points ?? 0,
      pointsValue: achievement?.strategies?.pointsStrategy?.pointsValue ?? 0,
      // The credits are paid when the month is over.
      awardDate: achievement?.scheduling?.endDate ?? null,
    };
  },

  async claimAward(awardIds: string[]): Promise<void> {
    const { errors } = await ziqniRpc('AwardsApiWs', 'claimAwards', { awardIds }, ClaimResponseSchema);
    // An answer can arrive and still carry errors. Throwing turns it into a rejection, which the
    // data machine reports as claim_rpc_error; a missing or empty list counts as success.
    if (errors?.length) throw new DominaraBuilderRpcError('CLAIM_FAILED', 'Ziqni claimAwards returned errors');
  },

  /** A refusal comes back in `errors`: only the next status tells whether it worked. */
  manageSubscription: (subscriptionKey: string, action: 'SUBSCRIBED') =>
    ziqniRpc('SubscriptionsApiWs', 'subscriptionsManage', { subscriptionKey, action }, ClaimResponseSchema),
};

/**
 * Taken from the object itself, so it follows any change there. The data machine accepts any
 * service of this type in place of the default.
 */
export type MissionService = typeof missionService;
