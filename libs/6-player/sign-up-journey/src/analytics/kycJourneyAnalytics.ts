import { Kyc, type KycResult } from '@varantis/core-kyc/store';
import { platformNow, type PlayerMark, playerScope } from '@varantis/platform';
import {
  beginReviewEpisode,
  endReviewEpisode,
  getKycMethods,
  getReviewEpisode,
  hydrateKycJourney,
  isManualReviewStatus,
  methodFromStatus,
  noteKycMethod,
  parseServerTimestamp,
} from './kycJourney';
import { trackVerificationManualReviewCompleted, trackVerificationManualReviewStarted } from './verificationEvents';

let unsubscribe: (() => void) | undefined;
let lastStatus: string | null = null;
/** Statuses may come faster than the record is read, and are handled in the order in which they came. */
let work = Promise.resolve();

function startReview(isFirstMethod: boolean, serverTime: number | null): void {
  // Seen for the first time, the review began before this app looked: it is measured, but not announced.
  if (isFirstMethod) {
    beginReviewEpisode(serverTime);
    return;
  }
  beginReviewEpisode(serverTime ?? platformNow());
  trackVerificationManualReviewStarted();
}

function finishReview(status: string): void {
  trackVerificationManualReviewCompleted({
    verificationSuccess: status === 'approved',
    resolutionType: status === 'approved' || status === 'rejected' ? status : 'escalated',
    reviewDurationS: endReviewEpisode(),
  });
}

async function handle(status: string | null, reviewStartedAt: string | undefined, player: PlayerMark): Promise<void> {
  await hydrateKycJourney();
  if (!playerScope.isCurrent(player)) return;
  const isNew = status !== lastStatus;
  lastStatus = status;
  if (status === null || !isNew) return;

  const isFirstMethod = getKycMethods().length === 0;
  const method = methodFromStatus(status);
  if (method) noteKycMethod(method);

  const isInReview = getReviewEpisode() !== null;
  if (isManualReviewStatus(status)) {
    if (!isInReview) startReview(isFirstMethod, parseServerTimestamp(reviewStartedAt));
  } else if (isInReview) {
    finishReview(status);
  }
}

function follow(result: KycResult | null): void {
  const { status = null, reviewStartedAt } = result ?? {};
  const player = playerScope.mark();
  // A report that fails must not keep the player from their verification.
  work = work.then(() => handle(status, reviewStartedAt, player)).catch(() => {});
}

/** Notes how the player's identity is checked, and reports how long a review by hand takes. */
export function startKycJourneyAnalytics(): void {
  unsubscribe ??= Kyc.subscribe(follow);
}

export function stopKycJourneyAnalytics(): void {
  unsubscribe?.();
  unsubscribe = undefined;
  lastStatus = null;
  work = Promise.resolve();
}

/** Settles when every status so far was handled. */
export const kycJourneyAnalyticsIdle = (): Promise<void> => work;
