/*
 * Describes the requests and answers around security codes, with most types inferred from the
 * schemas. Requests refuse empty texts. Answers insist on the fields that decide something, such
 * as `id` or `succeeded`, while an odd incidental value becomes `null` instead of failing the
 * whole parse.
 */
import { z } from 'zod';

const filled = z.string().min(1);
/** No code is right or wrong for it, so an odd value is left out. */
const incidental = z.string().nullish().catch(null);

const MfaChannelSchema = z.enum(['sms', 'email']);
export type MfaChannel = z.infer<typeof MfaChannelSchema>;

export const MfaFailureReasonSchema = z.enum([
  'MISMATCHED_MFA_IDS',
  'MFA_ATTEMPT_FAILED',
  'RATE_LIMIT_EXCEEDED',
  'EXPIRED_CODE',
  'GENERAL_ERROR',
]);

export const MfaPushRequestSchema = z.object({
  mobileNumber: filled,
  countryCode: filled,
  universe: filled,
});
export type MfaPushRequest = z.infer<typeof MfaPushRequestSchema>;

export const PushMfaByMfaIdRequestSchema = z.object({
  userIdentifier: z.object({ mfaId: filled }),
  universe: filled,
  channel: MfaChannelSchema.nullish(),
});

export const MfaPushResponseSchema = z.object({ id: z.string(), at: incidental, expires: incidental });
export type MfaPushResponse = z.infer<typeof MfaPushResponseSchema>;

/**
 * The code must have exactly six characters; whether they are digits is not checked.
 */
export const MfaAuthRequestSchema = z.object({ mfaId: filled, code: z.string().length(6) });

/**
 * A numeric code such as 123456 is read as the text '123456', and an object in its place as
 * `null`. Only `succeeded` can fail an otherwise odd record.
 */
export const MfaAttemptResponseSchema = z.object({
  id: incidental,
  mfaId: incidental,
  code: z.union([z.string(), z.number()]).transform(String).nullish().catch(null),
  succeeded: z.boolean(),
  at: incidental,
});
export type MfaAttemptResponse = z.infer<typeof MfaAttemptResponseSchema>;

/**
 * `mfaProof` may be missing or `null`, but a value of another type fails the parse, unlike the
 * incidental `mfaId`.
 */
export const MfaV3ProofResponseSchema = z.object({
  succeeded: z.boolean(),
  mfaId: incidental,
  mfaProof: z.string().nullish(),
});
export type MfaV3ProofResponse = z.infer<typeof MfaV3ProofResponseSchema>;

/**
 * A record without `ActionRequiresMfa` parses too, so success alone doesn't mean that a code is
 * wanted.
 */
export const ActionRequiresMfaSchema = z.object({
  ActionRequiresMfa: z
    .object({
      mfaId: z.string(),
      reason: incidental,
      channel: MfaChannelSchema.nullish().catch(null),
    })
    .nullish(),
});

export const MfaChallengeSchema = z.object({
  id: z.string(),
  code: incidental,
  scope: incidental,
  issuedAt: incidental,
  expires: incidental,
});
export type MfaChallenge = z.infer<typeof MfaChallengeSchema>;

/** The player as code delivery and recovery know one: one of the three. */
export type UserIdentifier = { phone: string } | { email: string } | { mfaId: string };
