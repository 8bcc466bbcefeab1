/*
 * Turns the day's deposit count and limit into a standing notice for the method list, a banner for
 * the form that shows only close to the limit, and a flag for when the limit is reached. The
 * notice names the region where it has a regulation and is worded generally elsewhere.
 */
import { toJurisdictionDisplayName } from '@varantis/core-jurisdiction';
import type { DepositMethods } from '../api/schemas';
import { DAILY_DEPOSIT_REGULATIONS } from './regulations';

export interface DailyDepositBanners {
  methodListBanner: { title: string; body: string } | null;
  formBanner: { title: string; body: string; type: 'info' | 'warning' } | null;
  dailyLimitReached: boolean;
}

/** What the player is told where the number of deposits in a day is limited. */
export function buildDailyDepositBanners(
  deposits: DepositMethods['deposits'],
  regionCode: string,
): DailyDepositBanners {
  const { limit, today } = deposits ?? {};
  // Zero is a valid count, so the type is tested and not the truthiness.
  if (typeof limit !== 'number' || typeof today !== 'number') {
    return { methodListBanner: null, formBanner: null, dailyLimitReached: false };
  }
  const code = regionCode.toLowerCase();
  const state = toJurisdictionDisplayName(code);
  const regulation = DAILY_DEPOSIT_REGULATIONS[code];
  const since = regulation?.effectiveDate ? `As of ${regulation.effectiveDate}, ` : '';
  const methodListBanner = regulation
    ? {
        title: `New ${state} Deposit Limits`,
        body: `${since}${state} regulations limit the number of deposits to ${limit} per day.`,
      }
    : { title: 'Daily Deposit Limit', body: `You are limited to ${limit} deposits per day.` };

  const formBanner = (): DailyDepositBanners['formBanner'] => {
    const tomorrow = 'You can deposit again tomorrow.';
    // Also covers a count beyond the limit, such as 4 of 3.
    if (today >= limit) {
      return { title: `You've Used all ${limit} Deposits for Today`, body: tomorrow, type: 'warning' };
    }
    if (today === limit - 1) {
      return { title: `Deposit ${limit} of ${limit} Today - Your Last One`, body: tomorrow, type: 'warning' };
    }
    // With a limit of 3, nothing shows after 0 deposits, and after 1 the title is "Deposit 2 of 3
    // today". Counts from 2 up were handled above.
    if (today < limit - 2) return null;
    const body = regulation
      ? `${state} regulations allow up to ${limit} per day.`
      : `You are limited to ${limit} deposits per day.`;
    return { title: `Deposit ${today + 1} of ${limit} today`, body, type: 'info' };
  };
  return { methodListBanner, formBanner: formBanner(), dailyLimitReached: today >= limit };
}
