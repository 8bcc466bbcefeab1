/*
 * Turns the state of the tier game into the records that its vendor sends, both as answers to
 * calls and as pushes. The answers are looked up by class and method and take the game, the
 * account, the raw params and the origin for links. Pushes use the same ids and the same
 * percentage as the answers, which lets a client match news to what it has already loaded. The
 * satisfies clauses hold the answers to the vendor's schemas at compile time only.
 */
import type {
  AccumulationResponseSchema,
  AchievementsResponseSchema,
  AwardsResponseSchema,
  ClaimResponseSchema,
  GraphResponseSchema,
  RewardsResponseSchema,
  SubscriptionsResponseSchema,
} from '@varantis/casino-dominara-builder/vendor';
import { z } from 'zod';
import { isoTime } from '../../world/clock';
import type { Account } from '../../world/player';
import type { StageProgress, StageReward, TierAward, TierGame } from '../../world/tierGame/TierGame';

/**
 * Takes anything with the flag, so the game itself can be passed. In a casino-only game the
 * sentences on sports stakes and Bonus Bets drop out.
 */
const termsOf = ({
  isCasino,
}: {
  isCasino: boolean;
}) => `<p>Open to members of Varantis Rewards who are 21 or older and opt in.</p>
<ul><li>You earn one point for ${isCasino ? '' : 'each $1 staked on sports and for '}each $5 staked in the casino. Bets that are void earn none.</li>
<li>The Progress Track starts anew on the first day of each month, in Central Time.</li>
<li>Claim rewards before the month ends. Rewards that are not claimed are lost.</li>
<li>${isCasino ? '' : 'Bonus Bets expire after 7 days. '}Some rewards can only be claimed where online casino games are offered.</li>
<li>A Reward Credit Boost adds to the Reward Credits that you earn during the month, up to 75,000.</li></ul>`;

const DESCRIPTION =
  '<p>Play, fill your Progress Track and collect a reward at each stage. Everything you earn this month grows your Dominara.</p>';

/**
 * A boost of 0.25 becomes "rcb_25", the form that drawReward reads its percentage from. Rounding
 * is needed because 0.29 * 100 is 28.999999999999996, and a fraction would not match there.
 */
const typeOf = ({ kind, value }: StageReward) => (kind === 'boost' ? `rcb_${Math.round(value * 100)}` : kind);

/**
 * The full length of the credits bar, in the answer and in the push. The terms above name the same
 * figure in words of their own, so change both together.
 */
const MOST_CREDITS = 75_000;

/**
 * A list that is left out counts as empty, while one of the wrong type still fails to parse.
 */
const Texts = z.array(z.string()).default([]);

/** How the vendor answers each call, by class and method. */
export const calls: Record<string, (game: TierGame, account: Account, params: unknown, origin: string) => object> = {
  'SubscriptionsApiWs.subscriptionsList': (game, account) =>
    ({ data: game.isMember(account) ? [{ status: 'SUBSCRIBED' }] : [] }) satisfies z.input<
      typeof SubscriptionsResponseSchema
    >,

  'SubscriptionsApiWs.subscriptionsManage': (game, account) => {
    game.join(account);
    return { errors: [] } satisfies z.input<typeof ClaimResponseSchema>;
  },

  'AchievementsApiWs.getAchievements': (game, account, params, origin) => {
    const { id, endsAt } = game.month();
    const scheduling = { endDate: isoTime(endsAt) };
    // The tags may be missing but the filter may not: without it parse throws and the socket that
    // asked is closed.
    const asked = z.object({ achievementFilter: z.object({ tags: Texts }) }).parse(params);
    // This tag asks for the credits earned in the month instead of the month's achievement. Both
    // come from the same method, told apart by the tag alone.
    if (asked.achievementFilter.tags.includes('dbaccumulation')) {
      return {
        data: [
          {
            id: `${id}-credits`,
            optInStatus: { points: game.creditsEarned(account) },
            strategies: { pointsStrategy: { pointsValue: MOST_CREDITS } },
            scheduling,
          },
        ],
      } satisfies z.input<typeof AccumulationResponseSchema>;
    }
    const texts = {
      bannerLink: `${origin}/tier-game/banner.svg`,
      description: DESCRIPTION,
      termsAndConditions: termsOf(game),
    };
    return { data: [{ id, ...texts, scheduling }] } satisfies z.input<typeof AchievementsResponseSchema>;
  },

  'GraphsApiWs.getGraph': (game, account) => {
    // The track shows to members only.
    const stages = game.isMember(account) ? game.stages(account) : [];
    // Each stage points to the next and the last to null. Three stages a, b and c give a to b, b
    // to c and c to null; someone who is not a member gets no edges and no nodes.
    const edges = stages.map(({ id }, ordering) => ({
      ordering,
      tailEntityId: id,
      headEntityId: stages[ordering + 1]?.id ?? null,
      graphEdgeType: 'ALL',
    }));
    const nodes = stages.map(({ id, points, target }) => ({
      entityId: id,
      optInStatus: { points, percentageComplete: percentage(points, target) },
      strategies: { pointsStrategy: { pointsValue: target } },
    }));
    return { data: { graphs: [{ edges }], nodes } } satisfies z.input<typeof GraphResponseSchema>;
  },

  'RewardsApiWs.getRewards': (game, account, _params, origin) => ({
    data: game.stages(account).flatMap(({ id, reward }) =>
      reward
        ? {
            entityId: id,
            description: `<p>${reward.title}</p>`,
            iconLink: `${origin}/tier-game/icons/${typeOf(reward)}.svg`,
            rewardValue: reward.value,
            rewardType: { key: typeOf(reward) },
            constraints: reward.isForCasinoStates ? ['casino'] : [],
          }
        : [],
    ) satisfies z.input<typeof RewardsResponseSchema>['data'],
  }),

  'AwardsApiWs.getAwards': (game, account) => ({
    data: game.awardsOf(account).map(({ id, stageId, statusCode, value }) => ({
      id,
      entityId: stageId,
      statusCode,
      rewardValue: value,
    })) satisfies z.input<typeof AwardsResponseSchema>['data'],
  }),

  'AwardsApiWs.claimAwards': (game, account, params) => {
    const { awardIds } = z.object({ awardIds: Texts }).parse(params);
    // The filter does the claiming as it goes. Each id is tried in the order given, and a refusal
    // doesn't stop or undo the others: of two awards with one refused, the other is claimed and
    // errors has one entry.
    const refused = awardIds.filter((id) => !game.claim(account, id));
    return { errors: refused.map((id) => ({ id, message: 'This award can’t be claimed' })) } satisfies z.input<
      typeof ClaimResponseSchema
    >;
  },
};

/**
 * 30 points of 120 give 25. A target of zero counts as reached, which avoids a division by zero,
 * and the result is not capped: 150 of 100 gives 150.
 */
const percentage = (points: number, target: number) => (target > 0 ? (points / target) * 100 : 100);

/** News that names what changed twice over, as the vendor does. */
const named = (type: string, id: string) => ({ objectType: type, objectId: id, entityType: type, entityId: id });

/**
 * The id is the stage's, the same that getGraph gives as entityId.
 */
export const progressPush = ({ id, points, target }: StageProgress) => ({
  ...named('Achievement', id),
  points,
  percentageComplete: percentage(points, target),
});

/**
 * The id has to be built just as in getAchievements, or the push would name an achievement that
 * the client never loaded.
 */
export const creditsPush = (game: TierGame, account: Account) => ({
  ...named('Achievement', `${game.month().id}-credits`),
  points: game.creditsEarned(account),
  percentageComplete: percentage(game.creditsEarned(account), MOST_CREDITS),
});

/**
 * The status is called currentState here but statusCode in getAwards. The parent is the stage that
 * the award belongs to.
 */
export const awardPush = ({ id, stageId, statusCode }: TierAward) => ({
  ...named('Award', id),
  currentState: statusCode,
  metadata: { parentId: stageId, parentType: 'Achievement' },
});
