import { z } from 'zod';

const ReferralStepSchema = z.object({ title: z.string(), description: z.string().optional() });

const CampaignEntrySchema = z.object({
  steps: z.array(ReferralStepSchema),
  /** The full terms, as HTML. */
  terms: z.string().optional(),
  terms_cta_text: z.string().optional(),
  terms_details: z.string().optional(),
});

export const CampaignResponseSchema = z.object({ entries: z.array(CampaignEntrySchema) });

export const ReferralProgressSchema = z.enum(['Complete', 'Pending', 'Not Started', 'Ineligible', 'Expired', 'Error']);

const MilestoneSchema = z.object({
  msType: z.string(),
  name: z.string(),
  completedDt: z.string().nullable(),
  progress: ReferralProgressSchema,
  description: z.string().optional(),
});

const ReferralEntrySchema = z.object({
  awardCompletedAt: z.string().nullable(),
  customerName: z.object({ firstName: z.string(), lastName: z.string() }),
  expirationDate: z.string(),
  progress: ReferralProgressSchema,
  description: z.string().optional(),
  milestones: z.array(MilestoneSchema),
});

export const ReferralStatusResponseSchema = z.object({
  referralCode: z.string(),
  /** Who invited this player, as it goes on. */
  referral: ReferralEntrySchema.nullish(),
  /** Whom this player invited. */
  referees: z.array(ReferralEntrySchema).default([]),
});

export const ReferralBannerResponseSchema = z.object({
  entries: z.array(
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
export type ReferralStatus = z.output<typeof ReferralStatusResponseSchema>;
