/*
 * Sample bets that show the history card in its main states. The straight bet is the base: the
 * parlay and most states spread it and override what differs, so a change to it reaches nearly all
 * of them. Sample picks the skeleton or the card.
 */
import type { BetHistoryCard as Bet, BetHistoryLeg } from '@varantis/betslip-data/bets';
import type { GalleryEntry } from '@varantis/ui/gallery';

import { BetHistoryCard, BetHistoryCardSkeleton } from './BetHistoryCard';

const event = {
  eventId: '1007',
  eventName: 'Tulsa Twisters at Portland Axemen',
  awayTeamName: 'Tulsa Twisters',
  homeTeamName: 'Portland Axemen',
  sportId: 'americanfootball',
  startTime: '2026-09-13T17:00:00Z',
};

/**
 * Amounts are in cents and fit together: 2500 at 1.909 returns 4772.5, shown as 4773.
 */
const straight: Bet = {
  id: '810204117',
  betType: 'straight',
  betTitle: 'Portland Axemen -3.5',
  betSubtitle: 'Spread | Tulsa Twisters at Portland Axemen',
  titleIcon: { type: 'team', teamName: 'Portland Axemen' },
  totalStake: 2500,
  potentialReturns: 4773,
  price: { american: '-110', decimal: 1.909 },
  placedAt: '2026-09-12T18:04:00Z',
  universe: 'bq-ms',
  eventMetadata: event,
};

/**
 * The title doubles as selectionId, which the carousel uses as its key, so titles within one
 * parlay must differ. The legs share one event, which keeps the match line under the avatars away.
 */
const leg = (title: string, result: BetHistoryLeg['result'], teamName?: string): BetHistoryLeg => ({
  title,
  result,
  subtitle: 'Spread | Tulsa Twisters at Portland Axemen',
  titleIcon: teamName ? { type: 'team', teamName } : undefined,
  selectionMetadata: { selectionId: title },
  eventMetadata: event,
  price: { american: '+120', decimal: 2.2 },
});

/**
 * The undefined fields clear what the spread brings along: a parlay has no single match or
 * subtitle. Stake, price and returns stay those of the straight bet.
 */
const parlay: Bet = {
  ...straight,
  betType: 'parlay',
  betTitle: '3-Leg Parlay',
  betSubtitle: undefined,
  titleIcon: { type: 'parlay' },
  eventMetadata: undefined,
  parlayLegs: [
    leg('Portland Axemen -3.5', 'won', 'Portland Axemen'),
    leg('Baltimore Nightowls to Win', 'lost', 'Baltimore Nightowls'),
    leg('Over 47.5', 'open'),
  ],
};

/**
 * Wrapped in its own key, so that a state can spread it over a bet.
 */
const settledAs = (result: NonNullable<Bet['settledBetData']>['result'], payout: number) => ({
  settledBetData: { result, payout, settledAt: '2026-09-13T20:10:00Z' },
});

/**
 * The empty handlers are there to make the buttons appear; without both, the card leaves out the
 * whole row.
 */
function Sample({ bet, isLoading }: { bet: Bet; isLoading?: boolean }) {
  return isLoading ? (
    <BetHistoryCardSkeleton />
  ) : (
    <BetHistoryCard bet={bet} onBetAgain={() => undefined} onShare={() => undefined} />
  );
}

/**
 * In the boosted state the boost raises the profit, not the stake: 4773 less 2500 is 2273, a
 * quarter more is 2841, and with the stake back that makes 5341.
 */
export const gallery: GalleryEntry = {
  name: 'BetHistoryCard',
  component: Sample,
  props: { bet: straight },
  states: {
    loading: { isLoading: true },
    parlay: { bet: parlay },
    won: { bet: { ...straight, ...settledAs('won', 4773) } },
    lost: { bet: { ...parlay, ...settledAs('lost', 0) } },
    'cashed out': { bet: { ...straight, ...settledAs('cashedOut', 1800) } },
    boosted: {
      bet: {
        ...straight,
        titleIcon: { type: 'boost' },
        profitBoost: { boostPercentage: 0.25, preBoostPotentialReturns: 4773, boostType: 'profit-boost' },
        potentialReturns: 5341,
      },
    },
    'bonus bet': { bet: { ...straight, wagerType: 'Bonus Bet', injuryProtectionMessage: 'Your stake is protected.' } },
    credits: { bet: { ...straight, rewardCreditsTotal: 1000, retailVenueName: 'Magnolia Pier Sportsbook, Biloxi' } },
  },
  width: 358,
};
