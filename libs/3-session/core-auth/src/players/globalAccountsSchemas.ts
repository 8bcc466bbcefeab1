/*
 * Describes the answers about matching, syncing and merging global accounts, and derives the
 * exported types from the same schemas so that check and type stay in step.
 */
import { listOf } from '@varantis/core-networking/answers';
import { z } from 'zod';
import { MfaChallengeSchema } from '../identity/mfaSchemas';

const MismatchingFieldsSchema = z.object({
  email: z.string().nullish(),
  phone: z.string().nullish(),
});

const MatchTargetSchema = z.object({
  globalId: z.string(),
  universes: z.array(z.string()),
  email: z.string(),
  phone: z.string(),
});

/**
 * A missing `mismatchingFields` and an explicit null both parse to null; inside the object, each
 * field may also be null or absent.
 */
const TargetMatchSchema = z.object({
  globalId: z.string(),
  universes: z.array(z.string()),
  mismatchingFields: MismatchingFieldsSchema.nullable().default(null),
});

export const AccountMatchResponseSchema = z.object({
  matchTarget: MatchTargetSchema,
  targetMatches: z.array(TargetMatchSchema),
});
export type AccountMatchResponse = z.infer<typeof AccountMatchResponseSchema>;

/**
 * A missing `mfaChallenge` becomes null, so one null check tells that no challenge was sent.
 */
export const ProfileSyncResponseSchema = z.object({
  success: z.boolean(),
  mfaChallenge: MfaChallengeSchema.nullable().default(null),
  updatedGlobalIds: listOf(z.string()).default([]),
});
export type ProfileSyncResponse = z.infer<typeof ProfileSyncResponseSchema>;

export const ProfileMergeResponseSchema = z.object({
  winnerGlobalId: z.string(),
  mergedGlobalIds: listOf(z.string()).default([]),
});
export type ProfileMergeResponse = z.infer<typeof ProfileMergeResponseSchema>;
