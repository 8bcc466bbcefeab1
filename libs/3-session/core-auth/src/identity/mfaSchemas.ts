import { z } from 'zod';

const filled = z.string().min(1);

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

export const MfaPushResponseSchema = z.object({ id: z.string(), at: z.string(), expires: z.string() });
export type MfaPushResponse = z.infer<typeof MfaPushResponseSchema>;

export const MfaAuthRequestSchema = z.object({ mfaId: filled, code: z.string().length(6) });

export const MfaAttemptResponseSchema = z.object({
  id: z.string(),
  mfaId: z.string(),
  code: z.union([z.string(), z.number()]).transform(String),
  succeeded: z.boolean(),
  at: z.string(),
});
export type MfaAttemptResponse = z.infer<typeof MfaAttemptResponseSchema>;

export const MfaV3ProofResponseSchema = z.object({
  succeeded: z.boolean(),
  mfaId: z.string(),
  mfaProof: z.string().nullish(),
});
export type MfaV3ProofResponse = z.infer<typeof MfaV3ProofResponseSchema>;

export const ActionRequiresMfaSchema = z.object({
  ActionRequiresMfa: z
    .object({
      mfaId: z.string(),
      reason: z.string().nullish(),
      channel: MfaChannelSchema.nullish(),
    })
    .nullish(),
});

export const MfaChallengeSchema = z.object({
  id: z.string(),
  code: z.string().nullish(),
  scope: z.string().nullish(),
  issuedAt: z.string().nullish(),
  expires: z.string().nullish(),
});
export type MfaChallenge = z.infer<typeof MfaChallengeSchema>;

/** The player as code delivery and recovery know one: one of the three. */
export type UserIdentifier = { phone: string } | { email: string } | { mfaId: string };
