/** What the game's vendor sends, for whoever has to stand in for it. */
export { MemberTokenResponseSchema } from './memberToken';
export {
  AccumulationResponseSchema,
  AchievementsResponseSchema,
  AwardsResponseSchema,
  ClaimResponseSchema,
  GraphResponseSchema,
  RewardsResponseSchema,
  SubscriptionsResponseSchema,
} from './schemas';
