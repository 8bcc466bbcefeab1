import { _CASINO_STATES } from '@varantis/core-buildtime-config';

/** Minutes between two reminders. */
export const AVAILABLE_DURATIONS = [15, 30, 60] as const;

/** Goes on where another text ends. */
export const STATE_SPECIFIC_TEXT: Partial<Record<string, string>> = {
  pa: ' The default reminder frequency is every 60 minutes as required by Pennsylvania Gaming Control Board',
};

/** Where bets in the casino count as well. */
export const CASINO_JURISDICTIONS: readonly string[] = [..._CASINO_STATES, 'nj-pam', 'on-pam'];

/** "01:05:09", for a whole number of seconds. */
export function formatSessionDuration(seconds: number): string {
  const parts = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60];
  return parts.map((part) => String(part).padStart(2, '0')).join(':');
}
