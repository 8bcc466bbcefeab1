/*
 * Keeps on the device when the auto-accept reminder was last dismissed and works out from that
 * time whether it is due again.
 */
import { platformNow } from '@varantis/platform';

import { preferenceStorage, quietly } from './preferenceStorage';

const KEY = 'autoAcceptReminderDismissDate';
const DAYS_30_MS = 2592000000;

/** When the player dismissed the reminder, in milliseconds, or null. */
async function getAutoAcceptReminderDismissDate(): Promise<number | null> {
  const stored: unknown = await quietly(preferenceStorage.get(KEY), undefined);
  const time = typeof stored === 'string' || typeof stored === 'number' ? Number(stored) : Number.NaN;
  // NaN fails this comparison too, so missing, unreadable, zero and negative entries count as not
  // dismissed.
  return time > 0 ? time : null;
}

export const setAutoAcceptReminderDismissDate = (): Promise<void> =>
  quietly(preferenceStorage.set(KEY, String(platformNow())), undefined);

export async function shouldShowAutoAcceptReminder(): Promise<boolean> {
  const dismissed = await getAutoAcceptReminderDismissDate();
  return dismissed === null || platformNow() - dismissed > DAYS_30_MS;
}
