/*
 * Shows the lossback part of a promotion, or nothing when there is no lossback or neither a tier
 * nor a reward. From the claim, the progress, the first tier's threshold and the reward it derives
 * one state, and that state picks the subtitle, the main text and the shield's tick. Once the
 * reward is awarded, the tracking line and the "how it works" heading give way to the amount.
 */
import { formatCurrency } from '@varantis/core-jurisdiction';
import { useNow } from '@varantis/platform';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

import type { PromoDetail } from '../records';
import {
  getAwardedDescription,
  getHowItWorksDescriptionParts,
  getLossbackState,
  getStepMainText,
  getStepSubtitleText,
  getTrackingStatusText,
  LOSSBACK_STRINGS,
  LossbackState,
} from '../rules';
import { IconShield } from './IconShield';

/** How much is at stake for a player who gets back a share of their losses, and until when. */
export function LossbackStep({ promo }: { promo: PromoDetail }) {
  const { lossback } = promo;
  // Stands before the early returns because hooks must run in the same order on every render. The
  // time is the end of tracking, or its start if there is no end; a missing or unreadable date
  // parses to NaN and becomes 0.
  useNow(1000, Date.parse(lossback?.trackingEndDate ?? lossback?.trackingStartDate ?? '') || 0);
  if (!lossback) return null;
  // Only a missing reward becomes null, so a reward of 0 still counts as one.
  const reward = lossback.rewardAmount ?? null;
  // Without a tier nobody can say what is covered.
  if (!lossback.tiers?.length && reward === null) return null;
  // Only the first tier is used. Without tiers the threshold is 0, which happens only when a
  // reward is already known.
  const threshold = lossback.tiers?.[0]?.threshold ?? 0;
  const progress = promo.postWageringProgress ?? 0;
  // The markup formats the reward without a null check when the state is Awarded, so that state
  // has to imply a reward.
  const state = getLossbackState(Boolean(promo.bonusInstanceId), progress, threshold, reward !== null, reward);
  const isAwarded = state === LossbackState.Awarded;
  const tracking = getTrackingStatusText(lossback);
  const howItWorks = getHowItWorksDescriptionParts(lossback);
  const subtitle = getStepSubtitleText(state);
  return (
    <View className="gap-md rounded-md bg-bg-layer-one p-md" testID="promo-detail-lossback">
      {!isAwarded && (
        <Body size="sm" color="fg-moderate">
          {tracking.text}
          {tracking.value && (
            <Body size="sm-bold" color="fg-default">
              {tracking.value}
            </Body>
          )}
        </Body>
      )}
      <View className="flex-row items-center gap-md">
        <IconShield checked={isAwarded || state === LossbackState.TrackingThresholdReached} />
        <View className="min-w-0 flex-1">
          {!!subtitle && (
            <Body size="sm" color="fg-moderate">
              {subtitle}
            </Body>
          )}
          <Heading size="lg-bold" color="fg-default">
            {getStepMainText(state, promo.postWageringType, threshold, progress)}
          </Heading>
          {isAwarded && (
            <Body size="md" color="fg-default">
              {`${LOSSBACK_STRINGS.yourRewardOf} ${formatCurrency(reward!)} ${LOSSBACK_STRINGS.rewardAddedToAccount}`}
            </Body>
          )}
        </View>
      </View>
      <View className="gap-2xs">
        {!isAwarded && (
          <Body size="md-bold" color="fg-default">
            {LOSSBACK_STRINGS.howItWorks}
          </Body>
        )}
        <Body size="sm" color="fg-moderate">
          {isAwarded ? getAwardedDescription() : `${howItWorks.prefix}${howItWorks.suffix}`}
        </Body>
      </View>
    </View>
  );
}
