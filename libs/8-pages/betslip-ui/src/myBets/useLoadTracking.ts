/*
 * Reports how the loading of a list of bets went. The list passes its bets, loading flag and error
 * on each render, and an effect compares them with those of its last run, so that events go out on
 * a change and not on each render. A load that ends with bets sends the load event and then the
 * tab's own view event; a failure sends the load event alone.
 */
import { trackMyBetsLoad, trackOpenBetsView, trackSettledBetsView } from '@varantis/betslip-data/analytics';
import type { BetHistoryCard as Bet } from '@varantis/betslip-data/bets';
import { isCashoutEligible } from '@varantis/betslip-data/cashout';
import { authState } from '@varantis/core-auth';
import { millisecondsSince, platformNow } from '@varantis/platform';
import { useEffect, useRef } from 'react';

/** A load that took longer was interrupted, by a locked phone for one. */
const LONGEST_LOAD_MS = 30_000;

interface BetsLoad {
  bets: readonly Bet[];
  isLoading: boolean;
  /** Of a list that could not be loaded. */
  error: unknown;
}

function useLoadTracking(
  tab: 'open' | 'settled',
  { bets, isLoading, error }: BetsLoad,
  trackView: (bets: readonly Bet[]) => void,
): void {
  // A ref, since noting these must not cause a render. It starts as not loading, so a list that is
  // pending at its first render starts the clock.
  const before = useRef({ isLoading: false, hasFailed: false, startedAt: 0 });
  useEffect(() => {
    const { current: last } = before;
    const hasFailed = Boolean(error);
    const facts = { tab, playerId: authState.playerId.peek() ?? '', source: 'mybets' };
    if (isLoading && !last.isLoading) last.startedAt = performance.now();
    // Bets that were there from the start have no load to report, and a load that ends without
    // bets sends nothing here.
    if (!isLoading && last.isLoading && bets.length > 0) {
      const duration = millisecondsSince(last.startedAt);
      const isKnown = duration < LONGEST_LOAD_MS;
      // From 30,000 ms on, the event still goes out, but without `duration`.
      trackMyBetsLoad({ ...facts, count: bets.length, result: 'Success', ...(isKnown && { duration }) });
      trackView(bets);
    }
    // Sent once for a failure: the error has to clear before another one is reported.
    if (hasFailed && !last.hasFailed) {
      const failureReason = error instanceof Error ? error.message : 'UnexpectedError';
      trackMyBetsLoad({ ...facts, count: 0, result: 'Failed-UnexpectedError', failureReason });
    }
    // Must come last, as the comparisons above need the values of the run before.
    Object.assign(last, { isLoading, hasFailed });
  }, [tab, bets, isLoading, error, trackView]);
}

/**
 * True once the bet's own event or that of any leg has started. A missing start time parses to
 * `NaN`, which compares as false, so it does not count as live.
 */
const isLive = ({ eventMetadata, parlayLegs, superParlayLegs }: Bet) =>
  [{ eventMetadata }, ...(parlayLegs ?? []), ...(superParlayLegs ?? [])].some(
    (part) => Date.parse(part.eventMetadata?.startTime ?? '') <= platformNow(),
  );

const trackOpen = (bets: readonly Bet[]) =>
  trackOpenBetsView(() => ({
    isCashOutButtonVisible: bets.some(({ universe, retailVenueName }) => isCashoutEligible(universe, retailVenueName)),
    numOpenBets: bets.length,
    isLiveBetsVisible: bets.some(isLive),
  }));

const trackSettled = (bets: readonly Bet[]) =>
  trackSettledBetsView(() => {
    // Takes the first bet of the list. With no bet or no time there this is `NaN` and the field is
    // `undefined`; 90,500 ms ago is reported as 90 seconds.
    const settledAt = Date.parse(bets[0]?.settledBetData?.settledAt ?? '');
    return {
      numSettledBets: bets.length,
      timeSinceLastSettled: Number.isNaN(settledAt) ? undefined : Math.floor((platformNow() - settledAt) / 1000),
      settledRetailBetCount: 0,
    };
  });

/**
 * The view trackers are constants of the module, so passing them does not make the effect run
 * again.
 */
export const useOpenBetsLoadTracking = (load: BetsLoad): void => useLoadTracking('open', load, trackOpen);
export const useSettledBetsLoadTracking = (load: BetsLoad): void => useLoadTracking('settled', load, trackSettled);
