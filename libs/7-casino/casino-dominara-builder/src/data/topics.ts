/*
 * Declares the messages that the game's views and its logic exchange over one channel, each with a
 * schema for its payload. Views emit what the player tapped or asked for, and listeners decide
 * what comes of it, so a view doesn't change shared state itself. Some messages lead to others: a
 * link tapped in the how-it-works sheet comes back as a request to navigate.
 */
import { createChannel } from '@varantis/core-data-stream';
import { z } from 'zod';

const channel = createChannel('dominara-builder');
/**
 * Topics without data still take a payload, so they are emitted with {}.
 */
const nothing = z.object({});
/**
 * Shared by the claim requests and their outcomes, so that an answer can be matched to its request
 * by awardId.
 */
const award = z.object({ awardId: z.string() });

export const awardClaimedTopic = channel.topic('award.claimed', { schema: award });
export const awardClaimFailedTopic = channel.topic('award.claim-failed', {
  schema: award.extend({ reason: z.string() }),
});
/**
 * The how-it-works machine emits this with {} after an opt-in call, which leaves ifEmpty unset:
 * the new status is wanted whether or not a mission is held.
 */
export const dataRefreshRequestedTopic = channel.topic('data.refresh-requested', {
  /** Only when no mission is held. */
  schema: z.object({ ifEmpty: z.boolean().optional() }),
});

export const entryTileOpenFeatureTopic = channel.topic('entry-tile.open-feature', { schema: nothing });
export const entryTileTapRequestedTopic = channel.topic('entry-tile.tap-requested', { schema: nothing });
export const entryTileClaimRequestedTopic = channel.topic('entry-tile.claim-requested', { schema: award });
export const progressClaimRequestedTopic = channel.topic('progress.claim-requested', { schema: award });

/**
 * The one list behind both the type and the two schemas that carry a destination; "as const" keeps
 * the literal names that z.enum and NavDestination need.
 */
const NAV_DESTINATIONS = [
  'navigateToCasino',
  'navigateToSbk',
  'navigateToRCBInfo',
  'navigateToLegacyRewards',
  'navigateToRewardsCenter',
] as const;
export type NavDestination = (typeof NAV_DESTINATIONS)[number];

export const pageCloseTopic = channel.topic('page.close', { schema: nothing });
export const pageBackToMainTopic = channel.topic('page.back-to-main', { schema: nothing });
export const navigateRequestedTopic = channel.topic('navigate.requested', {
  schema: z.object({ destination: z.enum(NAV_DESTINATIONS) }),
});

export const pageExitTappedTopic = channel.topic('page.exit-tapped', { schema: nothing });
export const rcBoostToggledTopic = channel.topic('rc-boost.toggled', { schema: z.object({ expanded: z.boolean() }) });
export const rcBoostLearnMoreTappedTopic = channel.topic('rc-boost.learn-more-tapped', { schema: nothing });

export const progressGeoModalOpenedTopic = channel.topic('progress.geo-modal-opened', { schema: nothing });
export const progressGeoModalClosedTopic = channel.topic('progress.geo-modal-closed', { schema: nothing });
export const progressSuccessTooltipTappedTopic = channel.topic('progress.success-tooltip-tapped', { schema: nothing });

export const howItWorksOpenRequestedTopic = channel.topic('how-it-works.open-requested', { schema: nothing });
export const howItWorksCloseRequestedTopic = channel.topic('how-it-works.close-requested', { schema: nothing });
export const howItWorksOptInRequestedTopic = channel.topic('how-it-works.opt-in-requested', { schema: nothing });
export const howItWorksTermsRequestedTopic = channel.topic('how-it-works.terms-requested', { schema: nothing });
export const howItWorksTermsBackTopic = channel.topic('how-it-works.terms-back', { schema: nothing });
/**
 * Takes the same destinations as navigate.requested, because the how-it-works machine passes the
 * value on unchanged.
 */
export const howItWorksLinkTappedTopic = channel.topic('how-it-works.link-tapped', {
  schema: z.object({ destination: z.enum(NAV_DESTINATIONS) }),
});

export const congratsCloseRequestedTopic = channel.topic('congrats.close-requested', { schema: nothing });
export const congratsCtaTappedTopic = channel.topic('congrats.cta-tapped', { schema: nothing });
