import { FORCED_LOGOUT_CONFIG, type ForcedLogoutEntry } from './forcedLogoutConfig';

/** The platform may send a reason that this version of the app has never heard of. */
export const getForcedLogoutEntry = (reason: string): ForcedLogoutEntry =>
  (Object.hasOwn(FORCED_LOGOUT_CONFIG, reason) && FORCED_LOGOUT_CONFIG[reason as 'unknown']) ||
  FORCED_LOGOUT_CONFIG.unknown;

export function isHotlineShown({ hotline }: ForcedLogoutEntry, code?: string | null): boolean {
  if (!hotline) return false;
  return hotline[code && Object.hasOwn(hotline, code) ? code : 'default'] === true;
}
