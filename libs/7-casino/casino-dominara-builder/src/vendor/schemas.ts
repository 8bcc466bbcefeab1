/*
 * Describes the vendor's answers as far as the game reads them, so that a call can check a result
 * before using it. Ids are required, while most other fields may be null or missing. Loose objects
 * let unknown fields through, so additions by the vendor neither fail the check nor get lost.
 */
import { z } from 'zod';

const points = z.object({ pointsStrategy: z.looseObject({ pointsValue: z.number().nullish() }).nullish() }).nullish();
/**
 * Missing or null `data` becomes an empty list, so readers can loop without a check. One entry of
 * the wrong shape still fails the whole answer.
 */
const listOf = <T extends z.ZodType>(entry: T) =>
  z.object({
    data: z
      .array(entry)
      .nullish()
      .transform((all) => all ?? []),
  });
const text = z.string().nullish();

export const AchievementsResponseSchema = listOf(
  z.looseObject({
    id: z.string(),
    bannerLink: text,
    description: text,
    termsAndConditions: text,
    scheduling: z.looseObject({ endDate: text }).nullish(),
  }),
);

export const AccumulationResponseSchema = listOf(
  z.looseObject({
    id: z.string(),
    optInStatus: z.looseObject({ points: z.number().nullish() }).nullish(),
    strategies: points,
    scheduling: z.looseObject({ endDate: text }).nullish(),
  }),
);

/**
 * Unlike the lists, null stays null here, for `data`, `graphs` and `nodes` alike, and readers have
 * to handle it. A graph that is present needs its `edges`, and an edge keeps only the four fields
 * named here.
 */
export const GraphResponseSchema = z.object({
  data: z
    .object({
      graphs: z
        .array(
          z.object({
            edges: z.array(
              z.object({
                ordering: z.number(),
                tailEntityId: text,
                headEntityId: text,
                graphEdgeType: text,
              }),
            ),
          }),
        )
        .nullish(),
      nodes: z
        .array(
          z.looseObject({
            entityId: z.string(),
            optInStatus: z
              .looseObject({ points: z.number().nullish(), percentageComplete: z.number().nullish() })
              .nullish(),
            strategies: points,
          }),
        )
        .nullish(),
    })
    .nullish(),
});

export const RewardsResponseSchema = listOf(
  z.looseObject({
    entityId: z.string(),
    description: text,
    iconLink: text,
    rewardValue: z.number().nullish(),
    rewardType: z.looseObject({ key: text }).nullish(),
    constraints: z.array(z.string()).nullish(),
  }),
);

export const AwardsResponseSchema = listOf(
  z.looseObject({
    id: z.string(),
    entityId: text,
    statusCode: z.number().nullish(),
    status: text,
    rewardType: z.looseObject({ key: text }).nullish(),
    rewardValue: z.number().nullish(),
    currentPoints: z.number().nullish(),
    totalPoints: z.number().nullish(),
  }),
);

/**
 * `{}` passes as well as a list of errors, so passing the schema doesn't mean that the claim went
 * through: the reader has to look at `errors`.
 */
export const ClaimResponseSchema = z.looseObject({ errors: z.array(z.unknown()).nullish() });
export const SubscriptionsResponseSchema = listOf(z.looseObject({ status: text }));
