/*
 * Sends analytics about a placed bet: that it was opened, that it was shared, and how its cash-out
 * stands. Each report is built from the bet record, with fallbacks where a field is absent. The
 * cash-out hook also keeps, in one map shared by all cards, the status last sent for each bet id,
 * so a card that is mounted again repeats nothing. That memory is emptied through the player
 * scope.
 */
import {
  trackCashoutAvailable,
  trackCashoutBetStatus,
  trackCashoutReady,
  trackMyBetsBetClick,
  trackShareBet,
} from '@varantis/betslip-data/analytics';
import type { BetHistoryCard as Bet } from '@varantis/betslip-data/bets';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { platformNow, playerScope } from '@varantis/platform';
import { useEffect, useEffectEvent } from 'react';

import type { CashoutButtonHook } from '../cashout/useCashoutButton';
import { legCount } from './betHistory';

/** The selections of a bet: its own, or those of its legs. */
const partsOf = (bet: Bet) =>
  [...(bet.parlayLegs ?? []), ...(bet.superParlayLegs ?? []).flatMap((group) => group.parlayLegs ?? [group])].concat(
    bet.selectionMetadata ? [bet] : [],
  );

/**
 * Without a start time Date.parse gives NaN, and NaN <= now is false, so such a part counts as not
 * begun.
 */
const hasBegun = ({ eventMetadata }: Pick<Bet, 'eventMetadata'>): boolean =>
  Date.parse(eventMetadata?.startTime ?? '') <= platformNow();

const isLive = (bet: Bet): boolean => partsOf(bet).some(hasBegun);

export const reportBetOpened = (bet: Bet): void =>
  trackMyBetsBetClick({
    betType: bet.betType ?? '',
    sportName: bet.eventMetadata?.sportId ?? undefined,
    competitionName: bet.eventMetadata?.competitionName ?? undefined,
    numberOfLegs: legCount(bet) || 1,
    isLive: isLive(bet),
  });

export const reportBetShared = (bet: Bet, shareLocation: string, shareDestination: string): void =>
  trackShareBet({
    settlementStatus: bet.settledBetData?.settledAt ? 'settled' : 'pending',
    isLive: isLive(bet),
    shareLocation,
    betType: bet.betType ?? '',
    shareDestination,
  });

/** By bet, what was reported last. Cards are recycled and come back into view. */
const reported = new Map<string, string>();
playerScope.register({ name: 'reports of cash-outs', reset: () => reported.clear() });

/**
 * A state without an entry is not reported and leaves the remembered status alone, so ready, an
 * unlisted state and ready again make one report.
 */
const STATUSES: Partial<Record<CashoutButtonHook['state'], string>> = {
  ready: 'available',
  suspended: 'suspended',
  cashedOut: 'cashed out',
};

/** Reports once when a bet can be cashed out, and each change of that. */
export function useCashoutReports(bet: Bet, { state, displayProps }: CashoutButtonHook): void {
  // Reads the bet and the cash-out value of the latest render, though neither restarts the effect:
  // a moving value alone sends nothing.
  const report = useEffectEvent(() => {
    const status = STATUSES[state];
    const before = reported.get(bet.id);
    if (!status || status === before) return;
    reported.set(bet.id, status);
    const { eventMetadata, betType } = bet;
    const cashoutValue = displayProps.cashoutValue ?? undefined;
    // legCount takes a super parlay group as one leg, while partsOf opens it: two groups of three
    // legs give 2 here and up to 6 event ids below.
    const facts = {
      betId: bet.id,
      betType: betType ?? '',
      numberOfLegs: legCount(bet) || 1,
      cashWagerAmount: bet.totalStake ?? 0,
      cashoutValue,
    };
    // True only for a bet's first report. Ready, suspended and ready again send three status
    // reports, but these two just once.
    if (before === undefined && state === 'ready') {
      trackCashoutReady({ ...facts, section: 'open-bets' });
      trackCashoutAvailable({
        betType: betType ?? undefined,
        count: 1,
        source: 'open-bets',
        sportId: eventMetadata?.sportId ?? undefined,
        competitionId: eventMetadata?.competitionId ?? undefined,
        jurisdiction: getCurrentJurisdiction()?.jurisdictionCode,
      });
    }
    const parts = partsOf(bet);
    // Absent values are dropped, so the lists can differ in length and must not be matched by
    // index.
    const all = (read: (part: (typeof parts)[number]) => string | null | undefined) =>
      parts.flatMap((part) => read(part) ?? []);
    trackCashoutBetStatus({
      ...facts,
      cashoutStatus: status,
      cashoutEligible: state === 'ready',
      eventIds: all((part) => part.eventMetadata?.eventId),
      sportNames: all((part) => part.eventMetadata?.sportId),
      competitionNames: all((part) => part.eventMetadata?.competitionName),
      marketIds: all((part) => part.selectionMetadata?.marketId),
      selectionIds: all((part) => part.selectionMetadata?.selectionId),
    });
  });
  // The id is needed beside the state, because a recycled card may receive another bet in the same
  // state.
  useEffect(() => report(), [bet.id, state]);
}
