/*
 * Maps a verification status to the screen that tells a player with a new account what is left to
 * do. A fixed table holds the prompts, and one function looks a status up in it. The other picks
 * out the open statuses that have no prompt, for which verification can start without a screen.
 * The two answers exclude each other, since a status with a prompt is never handed off.
 */
import type { KycStatus } from '@varantis/core-kyc/store';

/** What a player with a new account still has to do before they can play. */
export interface CsaKycPrompt {
  variant: 'docs' | 'tethered' | 'kba' | 'pending-review';
  /** In place of the one that names the state. */
  title?: string;
  subtitle?: string;
  /**
   * The success view uses the text as the React key, so two bullets of one prompt must differ in
   * it.
   */
  bullets: readonly { icon: string; text: string }[];
  footer: string;
  ctaText: string;
  /** The button leads into verification. */
  sendToKyc: boolean;
}

const FOOTER = 'You will not be able to deposit or wager until you have verified your identity.';
const NEEDED = 'You will need:';

const docs = (...bullets: CsaKycPrompt['bullets']): CsaKycPrompt => ({
  variant: 'docs',
  subtitle: NEEDED,
  bullets,
  footer: FOOTER,
  ctaText: 'Verify Now',
  sendToKyc: true,
});

const photoId = { icon: 'icon_ui_scan-id', text: 'State issued photo ID' };
const papers = docs(photoId, { icon: 'icon_ui_camera', text: 'Device with camera access' });

/**
 * A status that is absent here counts as one to hand off, unless the function at the end names it
 * as an exception. So 'awaiting-docs' gives a prompt and no handoff, and 'approved' gives neither.
 */
const PROMPTS: Partial<Record<KycStatus, CsaKycPrompt>> = {
  'awaiting-ssn': docs({ icon: 'icon_ui_scan-id', text: 'Your Social Security number' }),
  'awaiting-docs': papers,
  'awaiting-dormancy-docs': papers,
  tethered: {
    variant: 'tethered',
    subtitle: NEEDED,
    bullets: [photoId, { icon: 'icon_ui_pin', text: 'Visit your local Sportsbook or Casino' }],
    footer: 'You will not be able to deposit or wager until you have verified your identity in person.',
    ctaText: 'Get Started',
    sendToKyc: true,
  },
  'awaiting-kba': {
    variant: 'kba',
    bullets: [{ icon: 'icon_ui_comments', text: 'You will need to answer a few questions to verify your identity.' }],
    footer: FOOTER,
    ctaText: 'Get Started',
    sendToKyc: true,
  },
  'awaiting-review': {
    variant: 'pending-review',
    title: 'Our customer service team are verifying your identity',
    bullets: [],
    footer:
      'Please check your account to review account status. You will be unable to deposit funds or place any wagers while we complete the review.',
    ctaText: 'Close',
    sendToKyc: false,
  },
};

export const getCsaKycPrompt = (status: KycStatus | null): CsaKycPrompt | null => (status && PROMPTS[status]) || null;

/** Verification has something to do that needs no announcement. */
export const shouldHandOffToKycVerification = (status: KycStatus | null): boolean =>
  status !== null && !['approved', 'rejected', 'awaiting-reattest'].includes(status) && !PROMPTS[status];
