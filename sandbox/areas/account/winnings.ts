/*
 * Picks the wins that get a tax form and describes each as a Prize. prizesOf filters settled bets
 * with isReported and casino rounds with getsTaxForm, then maps both to the same shape. Amounts
 * are in cents, and only bets can have tax withheld.
 */
import type { TrwRecordSchema } from '@varantis/my-account/winnings';
import type { z } from 'zod';
import type { Bet } from '../../world/betting/Bet';
import { getsTaxForm, type Round } from '../../world/casino/Casino';
import type { Account } from '../../world/player';
import type { World } from '../../world/world';
import { titleOf } from '../betting/betCards';

/** What a sportsbook reports: at least $600, and 300 times the stake. */
const LEAST_CENTS = 60_000;
const LEAST_TIMES_STAKE = 300;
/** Above it, a part is withheld. */
const UNTAXED_CENTS = 500_000;
const FEDERAL_SHARE = 0.24;

export interface Prize {
  product: 'sports' | 'igaming';
  /** The day in the sportsbook's time zone: "2025-03-05". */
  date: string;
  record: z.input<typeof TrwRecordSchema> & {
    gameName: string;
    winnings: { gross: number; net: number };
    withholdings: { federal: number; state: number };
  };
  grossCents: number;
}

const ZONE = 'America/Chicago';
/**
 * The en-CA format writes year-month-day, so dates sort as text. The zone decides the day: 03:00
 * UTC on March 6 is still March 5 here.
 */
const day = new Intl.DateTimeFormat('en-CA', { timeZone: ZONE });
const time = new Intl.DateTimeFormat('en-US', { timeZone: ZONE, hour: 'numeric', minute: '2-digit' });

/**
 * Both tests must pass. A stake of 1000 that pays 61000 has the profit of 60000 but not the 300000
 * that 300 times the stake asks for. A bet that isn't won counts as paying 0 and fails.
 */
export const isReported = (bet: Bet): boolean => {
  const payoutCents = bet.status === 'won' ? (bet.settlement?.payoutCents ?? 0) : 0;
  return payoutCents - bet.stakeCents >= LEAST_CENTS && payoutCents >= LEAST_TIMES_STAKE * bet.stakeCents;
};

/**
 * The share is taken of the whole profit, not just the part above the limit: 600000 gives 144000,
 * while exactly 500000 gives 0.
 */
export function withheldCents(bet: Bet): number {
  const profitCents = (bet.settlement?.payoutCents ?? 0) - bet.stakeCents;
  return profitCents > UNTAXED_CENTS ? Math.round(profitCents * FEDERAL_SHARE) : 0;
}

/** Of a sports bet that paid so much. */
function prizeOfBet(bet: Bet): Prize {
  // Needs a settlement, which isReported ensures, since without one the payout counts as 0.
  const { at, payoutCents } = bet.settlement!;
  const federal = withheldCents(bet);
  return {
    product: 'sports',
    date: day.format(at),
    grossCents: payoutCents,
    record: {
      id: `W2G-${bet.id}`,
      timestamp: { time: time.format(at) },
      gameName: titleOf(bet),
      walletTransactionId: bet.id,
      wagerAmount: bet.stakeCents,
      winnings: { gross: payoutCents, net: payoutCents - federal },
      withholdings: { federal, state: 0 },
      status: 'Paid',
    },
  };
}

/** Nothing is withheld of what a slot pays. */
const prizeOfRound = ({ id, game, at, stakeCents, winCents }: Round): Prize => ({
  product: 'igaming',
  date: day.format(at),
  grossCents: winCents,
  record: {
    id: `W2G-${id}`,
    timestamp: { time: time.format(at) },
    gameName: game.name,
    walletTransactionId: id,
    wagerAmount: stakeCents,
    winnings: { gross: winCents, net: winCents },
    withholdings: { federal: 0, state: 0 },
    status: 'Paid',
  },
});

/** Newest first. */
export function prizesOf(world: World, account: Account): Prize[] {
  world.bets.recallPast(account);
  const bets = world.bets.betsOf(account).filter(isReported).map(prizeOfBet);
  const rounds = world.casino.roundsOf(account).filter(getsTaxForm).map(prizeOfRound);
  // Only the day is compared, so within one day bets stay ahead of rounds, each in the order they
  // were listed.
  return [...bets, ...rounds].sort((one, other) => other.date.localeCompare(one.date));
}
