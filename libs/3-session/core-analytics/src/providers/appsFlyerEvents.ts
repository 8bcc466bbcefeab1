import type { AnalyticsEvent } from '../client/types';

const NAMES: Readonly<Record<string, string>> = {
  reg_start: 'mb_reg.start',
  login: 'mb_login.success',
  deposit_starts: 'mb_deposit.start',
  placement_succeeded: 'mb_bet.placed',
  placement_failed: 'mb_bet.rejected',
};

/**
 * The partner's name of an event, or null for one that it doesn't get. "login" is logged at every
 * turn of the login form: only a login that succeeded is one for the partner.
 */
export function toAppsFlyerEventName({ name, parameters }: AnalyticsEvent): string | null {
  if (!Object.hasOwn(NAMES, name)) return null;
  const status = parameters?.login_status;
  if (name === 'login' && status !== undefined && status !== null && status !== 'success') return null;
  return NAMES[name] ?? null;
}
