import { KYC_STATUSES } from '@varantis/core-kyc/store';
import { IdSchema, listOf, TimeSchema } from '@varantis/core-networking/answers';
import { z } from 'zod';

const QuestionSchema = z.object({
  id: z.string(),
  text: z.string(),
  answers: z.array(z.object({ id: z.string(), text: z.string() })),
});

/**
 * Whether the player may play depends on the status alone, so an odd value elsewhere locks nobody out. A status that
 * the app doesn't know is never taken for one that it does.
 */
const ResultSchema = z.object({
  status: z.enum(KYC_STATUSES).exclude(['awaiting-dormancy-docs']).catch('unknown'),
  adhocDocRequests: listOf(z.object({ id: IdSchema, documentTypes: z.array(z.string()) }))
    .default([])
    .catch([]),
  questions: z.array(QuestionSchema).nullable().default(null).catch(null),
  expiresAt: TimeSchema,
  kycResolutionType: z.string().default('').catch(''),
  docsTethered: z.boolean().nullable().default(null).catch(null),
  reviewStartedAt: z.string().optional().catch(undefined),
});

/** What every call of the identity service answers with. */
export const KycResponseSchema = z.object({ result: ResultSchema });

export const ReattestationResponseSchema = z.object({
  result: ResultSchema.extend({
    nextStep: z.object({ challenge: z.object({ id: z.string() }).nullish() }).nullish(),
  }),
});
