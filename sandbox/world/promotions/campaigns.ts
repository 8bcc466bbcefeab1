/*
 * Holds the campaigns as plain data, with money in cents. A condition that is left out doesn't
 * have to be met. Joins and grants are kept by `id`, so each needs its own.
 */
import type { BOOSTS } from '../bonuses/Bonuses';

/** What a player does in a campaign, in this order, and what it earns them. */
export interface Campaign {
  id: string;
  name: string;
  type: 'bet-and-get' | 'boost' | 'deposit';
  needsOptIn: boolean;
  minimumDepositCents?: number;
  bets?: { count: number; minimumCents: number };
  /** Only bets on this sport count. */
  sportId?: string;
  /**
   * Exactly one of these keys belongs in a reward, as its presence decides which bonus is given.
   */
  reward: { freeBetCents: number } | { boost: keyof typeof BOOSTS } | { credits: number };
}

/**
 * For example, three cash bets of $5 on basketball alone earn 500 credits in "hoops-club", without
 * joining first.
 */
export const CAMPAIGNS: readonly Campaign[] = [
  {
    id: 'bet-10-get-5',
    name: 'Bet $10, Get $5',
    type: 'bet-and-get',
    needsOptIn: true,
    bets: { count: 1, minimumCents: 1_000 },
    reward: { freeBetCents: 500 },
  },
  {
    id: 'weekly-boost',
    name: 'Your Weekly Boost',
    type: 'boost',
    needsOptIn: true,
    reward: { boost: 'profit' },
  },
  {
    id: 'top-up-50',
    name: 'Top Up $50, Get $10',
    type: 'deposit',
    needsOptIn: true,
    minimumDepositCents: 5_000,
    reward: { freeBetCents: 1_000 },
  },
  {
    id: 'hoops-club',
    name: 'Hoops Club',
    type: 'bet-and-get',
    needsOptIn: false,
    bets: { count: 3, minimumCents: 500 },
    sportId: 'basketball',
    reward: { credits: 500 },
  },
];

export const findCampaign = (id: string | undefined): Campaign | undefined => CAMPAIGNS.find((each) => each.id === id);
