import { formatCurrency } from '@varantis/core-jurisdiction';

/** Fewer reward credits can't be spent in the app. */
export const LEAST_CREDITS = 100;

export const formatCreditsInDollars = (credits: number, creditsPerDollar = 100): string =>
  formatCurrency(credits / creditsPerDollar);
