/** The player's referrals: whom they invited, and how far each friend has come. */
export {
  getDisplayName,
  getExpirationColor,
  getExpirationCopy,
  getMilestoneColor,
  getMilestoneIcon,
  getMilestoneLabel,
  getProgressPercent,
  isReferralExpired,
} from './presentation';
export { useReferralBanner, useReferralCampaign, useReferralEntryBannerVisible, useReferralStatus } from './queries';
export {
  CampaignResponseSchema,
  ReferralBannerResponseSchema,
  ReferralProgressSchema,
  ReferralStatusResponseSchema,
} from './records';
export type { ReferralCampaign, ReferralEntry, ReferralProgress, ReferralStep } from './records';
