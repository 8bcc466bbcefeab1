/*
 * Turns referral records into what the screens show: icons, colour tokens, labels, a fill
 * percentage and the expiry text. `addAwardMilestones` has to run on the fetched status first,
 * because the milestone helpers expect the award to be in the list and know it by its name. Expiry
 * is measured against `platformNow()`, so the same entry can give another text or colour later on.
 */
import { platformNow } from '@varantis/platform';

import type { ReferralEntry, ReferralMilestone, ReferralProgress, ReferralStatus } from './records';

/**
 * Serves as both type and name of the added milestone. The helpers compare the name, so a
 * milestone from the service with this name would be treated as the award too.
 */
const AWARD = 'Award';

/**
 * Typed over every `ReferralProgress`, so a status added to the schema doesn't compile until it
 * has an icon here. The colours below work the same way.
 */
const STATUS_TO_ICON: Readonly<Record<ReferralProgress, string>> = {
  Complete: 'icon_ui_checkmark_circle',
  Pending: 'icon_ui_clock',
  'Not Started': 'icon_ui_close_circle',
  Ineligible: 'icon_ui_close_circle',
  Expired: 'icon_ui_close_circle',
  Error: 'icon_ui_close_circle',
};

/** Colour tokens. */
const STATUS_TO_COLOR: Readonly<Record<ReferralProgress, string>> = {
  Complete: 'status-positive',
  Pending: 'fg-subtle',
  'Not Started': 'bg-default',
  Ineligible: 'status-negative',
  Expired: 'bg-default',
  Error: 'status-negative',
};

/** The award is the last milestone of every referral. */
const withAward = (entry: ReferralEntry): ReferralEntry => ({
  ...entry,
  milestones: [
    ...entry.milestones,
    {
      msType: AWARD,
      name: AWARD,
      completedDt: entry.awardCompletedAt,
      progress: entry.progress,
      description: entry.description,
    },
  ],
});

/**
 * Must run once per answer: a second pass would add a second award. A player whom nobody invited
 * keeps a null or undefined `referral`.
 */
export const addAwardMilestones = (status: ReferralStatus): ReferralStatus => ({
  ...status,
  referral: status.referral && withAward(status.referral),
  referees: status.referees.map(withAward),
});

/** One without a known end goes on. */
export const isReferralExpired = ({ expirationDate }: ReferralEntry): boolean =>
  expirationDate !== null && Date.parse(expirationDate) < platformNow();

export const getDisplayName = ({ customerName }: ReferralEntry): string =>
  `${customerName.firstName} ${customerName.lastName}`;

/** With `awardIconFlag` the award shows what it is instead of how it stands. */
export function getMilestoneIcon({ name, progress }: ReferralMilestone, awardIconFlag = false): string {
  if (name === AWARD && awardIconFlag) return 'icon_ui_dollar';
  return STATUS_TO_ICON[progress] ?? 'icon_ui_close_circle';
}

/** With `mutedFlag` what is done stands back, unless `keepColourFlag` says otherwise. */
export function getMilestoneColor({ progress }: ReferralMilestone, mutedFlag = false, keepColourFlag = false): string {
  if (mutedFlag && !keepColourFlag && progress === 'Complete') return 'fg-subtle';
  return STATUS_TO_COLOR[progress] ?? 'bg-default';
}

export function getMilestoneLabel({ name, progress, description }: ReferralMilestone): string {
  // A description wins over everything, also for the award. Without one, an award that is neither
  // complete nor pending is simply called "Award".
  if (description) return description;
  if (name !== AWARD) return name;
  if (progress === 'Complete') return 'Awarded';
  return progress === 'Pending' ? 'Award Pending' : AWARD;
}

/** How far a line through evenly spaced milestones is filled: up to the last one that is done without a gap. */
export function getProgressPercent(milestones: readonly ReferralMilestone[]): number {
  // For Complete, Complete, Pending the first open index is 2 and the last done is 1, which gives
  // 1 / 2, or 50 percent. If nothing is open, `findIndex` gives -1 and the whole list counts as
  // done.
  const firstOpen = milestones.findIndex(({ progress }) => progress !== 'Complete');
  const lastDone = (firstOpen < 0 ? milestones.length : firstOpen) - 1;
  // The line starts at the first milestone, so having just that one done fills nothing. The check
  // also keeps a list of one from dividing by zero.
  return lastDone > 0 ? (lastDone / (milestones.length - 1)) * 100 : 0;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

function shortDate(isoText: string): string {
  const date = new Date(isoText);
  return `${twoDigits(date.getMonth() + 1)}/${twoDigits(date.getDate())}`;
}

/** By the calendar: late in the evening, early tomorrow is a day away. */
function calendarDaysUntil(isoText: string): number {
  // Takes the local calendar date but places it in UTC, where each day has 86,400,000
  // milliseconds. Between local midnights, a change to summer time would leave a fraction, and the
  // comparisons with 0 and 1 would miss.
  const midnight = (date: Date) => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate());
  return (midnight(new Date(isoText)) - midnight(new Date(platformNow()))) / 86_400_000;
}

export function getExpirationCopy(entry: ReferralEntry): string {
  const { progress, awardCompletedAt, expirationDate } = entry;
  // Comes before the expiry check, since an award that was paid stays "Awarded" after the end date
  // has gone by.
  if (progress === 'Complete' && awardCompletedAt) return `Awarded on ${shortDate(awardCompletedAt)}`;
  if (expirationDate === null) return '';
  if (isReferralExpired(entry)) return `Expired on ${shortDate(expirationDate)}`;
  const days = calendarDaysUntil(expirationDate);
  if (days === 0) return 'Expires Today';
  if (days === 1) return 'Expires Tomorrow';
  // Seven days still count down; from the eighth on the date is shown.
  return days <= 7 ? `${days} Days Left` : `Expires on ${shortDate(expirationDate)}`;
}

/**
 * A completed referral keeps the moderate colour even when its end date has passed.
 */
export const getExpirationColor = (entry: ReferralEntry): string =>
  entry.progress !== 'Complete' && isReferralExpired(entry) ? 'text-status-negative' : 'text-fg-moderate';
