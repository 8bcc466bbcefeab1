/*
 * Works out where a player stands in a lossback promotion and words it. The state from
 * getLossbackState feeds the step texts, while the tracking and grant texts need only the dates.
 * The present is read anew on each call, so a countdown moves on only when its text is asked for
 * again. Several texts come in two parts, a label and the value that follows it.
 */
import { dollarSign } from '@varantis/core-jurisdiction';
import { platformNow } from '@varantis/platform';
import { differenceInHours } from 'date-fns/differenceInHours';
import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';

import type { LossbackTerms } from '../records';

/** Where a player stands in a promotion that gives back a share of their losses. */
export enum LossbackState {
  NotOptedIn = 'NOT_OPTED_IN',
  TrackingThresholdNotReached = 'TRACKING_THRESHOLD_NOT_REACHED',
  /** Losses are covered from here on. */
  TrackingThresholdReached = 'TRACKING_THRESHOLD_REACHED',
  Awarded = 'AWARDED',
}

export const LOSSBACK_STRINGS = {
  toQualify: 'To Qualify for the Promotion',
  howItWorks: 'How it works',
  howItWorksDescription:
    "When the timer above ends, we'll let you know if you qualified for Bonus Back. If eligible, a percentage of the eligible losses will automatically be credited to your account as casino bonus ",
  byFollowingDay: 'the following day',
  within15Minutes: 'within 15 minutes.',
  // Called with an empty date it yields the label with its trailing space, which lets the date be
  // returned apart from it.
  trackingStartsOn: (date: string) => `Tracking starts on ${date}`,
  trackingStarts: 'Tracking starts',
  trackingStartsIn: 'Tracking starts in ',
  trackingEndsOn: (date: string) => `Tracking ends on ${date}`,
  trackingEnds: 'Tracking ends',
  trackingEndsIn: 'Tracking ends in ',
  trackingEnded: 'Tracking ended',
  // The amounts are functions, so the currency sign is looked up when the text is made and not
  // when the module loads.
  wager: (amount: number) => `Wager ${dollarSign()}${amount.toFixed(2)}`,
  earnTierCredits: (amount: number) => `Earn ${amount.toFixed(2)} Tier Credits`,
  weveGotYouCovered: "We've Got You Covered",
  bonusBackAwarded: 'Bonus Back Awarded',
  bonusBackCurrently: 'Your Bonus Back is currently',
  awardedDescription: 'You received bonus cash based on your eligible losses during the promotion period.',
  yourRewardOf: 'Your reward of',
  rewardAddedToAccount: 'has been added to your account.',
  historyAwarded: (amount: number) => `BONUS BACK AWARDED ${dollarSign()}${amount.toFixed(2)}`,
  historyNotAwarded: 'NO BONUS BACK AWARDED',
} as const;

type LossbackDates = Pick<LossbackTerms, 'trackingStartDate' | 'trackingEndDate' | 'grantDate' | 'grantOnNextDay'>;

export function getLossbackState(
  isOptedIn: boolean,
  progress: number,
  threshold: number,
  isAwarded: boolean,
  awardedAmount: number | null,
): LossbackState {
  if (!isOptedIn) return LossbackState.NotOptedIn;
  // An award without an amount falls through to the threshold, but an amount of 0 counts as
  // awarded.
  if (isAwarded && awardedAmount !== null) return LossbackState.Awarded;
  return progress >= threshold ? LossbackState.TrackingThresholdReached : LossbackState.TrackingThresholdNotReached;
}

/** In the device's own time. Empty for what is no date. */
export function formatLossbackDate(iso: string): string {
  const date = parseISO(iso);
  // The pattern is tied to the end of the text, so only the half of the day is put in capitals.
  return isValid(date) ? format(date, 'MMM do, h:mmaa').replace(/[ap]m$/i, (half) => half.toUpperCase()) : '';
}

/**
 * Gives hours, minutes and seconds, dropping fractions of a second: 3,725 seconds give 01:02:05. A
 * moment already past gives 00:00:00.
 */
function getTimeRemainingText(end: Date): string {
  const seconds = Math.max(0, Math.trunc((end.getTime() - platformNow()) / 1000));
  return [Math.floor(seconds / 3600), Math.floor((seconds % 3600) / 60), seconds % 60]
    .map((part) => String(part).padStart(2, '0'))
    .join(':');
}

interface TrackingStatusText {
  text: string;
  /**
   * Left out when the text says everything by itself.
   */
  value?: string;
}

/**
 * Counts whole hours and drops the rest, so 23:59:59 ahead is 23 and not yet a day.
 */
const isAtLeastADayAhead = (date: Date) => differenceInHours(date, platformNow()) >= 24;

/**
 * The start is settled first: the end plays no part until tracking has begun.
 */
export function getTrackingStatusText({ trackingStartDate, trackingEndDate }: LossbackDates): TrackingStatusText {
  if (!trackingStartDate) return { text: LOSSBACK_STRINGS.trackingStarts };
  const start = parseISO(trackingStartDate);
  if (start.getTime() > platformNow()) {
    return isAtLeastADayAhead(start)
      ? { text: LOSSBACK_STRINGS.trackingStartsOn(''), value: formatLossbackDate(trackingStartDate) }
      : { text: LOSSBACK_STRINGS.trackingStartsIn, value: getTimeRemainingText(start) };
  }
  const end = parseISO(trackingEndDate ?? '');
  // The check of the text itself also narrows it to a string, which formatLossbackDate needs
  // below.
  if (!trackingEndDate || !isValid(end)) return { text: LOSSBACK_STRINGS.trackingEnds };
  if (end.getTime() < platformNow()) return { text: LOSSBACK_STRINGS.trackingEnded };
  return isAtLeastADayAhead(end)
    ? { text: LOSSBACK_STRINGS.trackingEndsOn(''), value: formatLossbackDate(trackingEndDate) }
    : { text: LOSSBACK_STRINGS.trackingEndsIn, value: getTimeRemainingText(end) };
}

/** When the bonus back comes. */
function getUnclaimedGrantDateText({ grantDate, grantOnNextDay, trackingEndDate }: LossbackDates): string {
  // The most exact answer wins: a grant date, then the following day, then the end of tracking,
  // and 15 minutes if none of them is given.
  if (grantDate) return formatLossbackDate(grantDate);
  if (grantOnNextDay) return LOSSBACK_STRINGS.byFollowingDay;
  return trackingEndDate ? formatLossbackDate(trackingEndDate) : LOSSBACK_STRINGS.within15Minutes;
}

export function getHowItWorksDescriptionParts(dates: LossbackDates): { prefix: string; suffix: string } {
  // Must name the same fields as getUnclaimedGrantDateText, because "by" fits a date or "the
  // following day" but not "within 15 minutes."
  const hasDate = Boolean(dates.grantDate || dates.grantOnNextDay || dates.trackingEndDate);
  return {
    prefix: `${LOSSBACK_STRINGS.howItWorksDescription}${hasDate ? 'by ' : ''}`,
    suffix: getUnclaimedGrantDateText(dates),
  };
}

/**
 * Takes the threshold before the progress, the reverse of getLossbackState. Both are numbers, so
 * the compiler won't notice a swap.
 */
export function getStepMainText(
  state: LossbackState,
  postWageringType: string | null,
  threshold: number,
  progress: number,
): string {
  switch (state) {
    case LossbackState.Awarded:
      return LOSSBACK_STRINGS.bonusBackAwarded;
    case LossbackState.TrackingThresholdReached:
      return LOSSBACK_STRINGS.weveGotYouCovered;
    default: {
      // Progress beyond the threshold leaves 0 and not a negative amount: 200 less 250 reads as
      // 0.00.
      const remaining = Math.max(threshold - progress, 0);
      // Every type but this one, null included, is worded as money to wager.
      const say = postWageringType === 'LOSSBACK_TIER_CREDITS' ? 'earnTierCredits' : 'wager';
      return LOSSBACK_STRINGS[say](remaining);
    }
  }
}

export function getStepSubtitleText(state: LossbackState): string {
  if (state === LossbackState.Awarded) return '';
  return state === LossbackState.TrackingThresholdReached
    ? LOSSBACK_STRINGS.bonusBackCurrently
    : LOSSBACK_STRINGS.toQualify;
}

export const getAwardedDescription = (): string => LOSSBACK_STRINGS.awardedDescription;
