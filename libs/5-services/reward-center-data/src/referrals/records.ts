/*
 * Describes the referral answers as Zod schemas and derives the types from them, so a changed
 * schema changes the types everywhere they are used. Entries are nested: a status holds referrals,
 * and a referral holds its milestones.
 */
import { listOf, TimeSchema } from '@varantis/core-networking/answers';
import { z } from 'zod';

const ReferralStepSchema = z.object({ title: z.string(), description: z.string().nullish() });

const CampaignEntrySchema = z.object({
  steps: listOf(ReferralStepSchema),
  /** The full terms, as HTML. */
  terms: z.string().nullish(),
  terms_cta_text: z.string().nullish(),
  terms_details: z.string().nullish(),
});

export const CampaignResponseSchema = z.object({ entries: listOf(CampaignEntrySchema) });

/**
 * The closed set of states, for referrals and milestones alike. In `referees`, a friend with
 * another value is left out; in `referral`, which is no list, it fails the whole answer.
 */
export const ReferralProgressSchema = z.enum(['Complete', 'Pending', 'Not Started', 'Ineligible', 'Expired', 'Error']);

const MilestoneSchema = z.object({
  msType: z.string(),
  name: z.string(),
  completedDt: TimeSchema,
  progress: ReferralProgressSchema,
  description: z.string().nullish(),
});

/**
 * Both times can be null: no award yet, or no known end. The milestones come without the award,
 * which `addAwardMilestones` appends.
 */
const ReferralEntrySchema = z.object({
  awardCompletedAt: TimeSchema,
  customerName: z.object({ firstName: z.string(), lastName: z.string() }),
  expirationDate: TimeSchema,
  progress: ReferralProgressSchema,
  description: z.string().nullish(),
  milestones: listOf(MilestoneSchema),
});

export const ReferralStatusResponseSchema = z.object({
  referralCode: z.string(),
  /** Who invited this player, as it goes on. */
  referral: ReferralEntrySchema.nullish(),
  /** Whom this player invited. */
  referees: listOf(ReferralEntrySchema).default([]),
});

export const ReferralBannerResponseSchema = z.object({
  entries: listOf(
    z.object({
      banner_text: z.string(),
      banner_text_color_token: z.string(),
      compact_banner_image: z.string(),
      left_icon: z.string(),
      regular_banner_image: z.string(),
    }),
  ),
});

export type ReferralStep = z.output<typeof ReferralStepSchema>;
export type ReferralCampaign = z.output<typeof CampaignEntrySchema>;
export type ReferralProgress = z.output<typeof ReferralProgressSchema>;
export type ReferralMilestone = z.output<typeof MilestoneSchema>;
export type ReferralEntry = z.output<typeof ReferralEntrySchema>;
/**
 * Types describe the parsed result, so `referees` is an array here even if the answer had none.
 */
export type ReferralStatus = z.output<typeof ReferralStatusResponseSchema>;
