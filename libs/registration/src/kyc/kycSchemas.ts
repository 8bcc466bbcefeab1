/*
 * Describes the answers of the identity service, with one result schema shared by the plain
 * response and the extended re-attestation response.
 */
import { KYC_STATUSES } from '@varantis/core-kyc/store';
import { z } from 'zod';

/**
 * Defaults fill in only what is absent: a null adhocDocRequests is refused, a null questions
 * accepted. The excluded status is set by fetchKycResult itself, so an answer that carries it
 * fails to parse.
 */
const ResultSchema = z.object({
  status: z.enum(KYC_STATUSES).exclude(['awaiting-dormancy-docs']),
  adhocDocRequests: z.array(z.object({ id: z.string(), documentTypes: z.array(z.string()) })).default([]),
  questions: z
    .array(
      z.object({
        id: z.string(),
        text: z.string(),
        answers: z.array(z.object({ id: z.string(), text: z.string() })),
      }),
    )
    .nullable()
    .default(null),
  expiresAt: z.string().nullable().default(null),
  kycResolutionType: z.string().default(''),
  docsTethered: z.boolean().nullable().default(null),
  reviewStartedAt: z.string().optional(),
});

/** What every call of the identity service answers with. */
export const KycResponseSchema = z.object({ result: ResultSchema });

/**
 * Both nextStep and its challenge may be null or absent, so readers have to check each level.
 */
export const ReattestationResponseSchema = z.object({
  result: ResultSchema.extend({
    nextStep: z.object({ challenge: z.object({ id: z.string() }).nullish() }).nullish(),
  }),
});
