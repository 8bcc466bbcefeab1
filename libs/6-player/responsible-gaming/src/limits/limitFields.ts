/*
 * Lays out the sections of the limits form and gives access to a single field of the form values.
 * The periods named here are the keys by which values are read and written, so they have to match
 * those of LimitFormValues.
 */
import type { LimitFormValues, LimitGroup } from './limitForm';

/**
 * Several sections may share a group, as the wager limits do, so only the title tells sections
 * apart.
 */
interface Section {
  group: LimitGroup;
  title: string;
  about: string;
  fields: readonly { period: string; caption: string; label: string }[];
}

/**
 * The caption is short because it stands under the section's title. The label names the limit in
 * full, for inputs that are announced without that title.
 */
const byPeriod = (what: string) => [
  { period: 'daily', caption: 'Daily', label: `Daily ${what} limit` },
  { period: 'weekly', caption: 'Weekly', label: `Weekly ${what} limit` },
  { period: 'monthly', caption: 'Monthly', label: `Monthly ${what} limit` },
];

const single = (period: string, caption: string, label: string) => [{ period, caption, label }];

/** In the order of the screen. */
export const LIMIT_SECTIONS: readonly Section[] = [
  {
    group: 'depositLimits',
    title: 'Deposit Limits',
    about: 'The most you can add to your account.',
    fields: byPeriod('deposit'),
  },
  {
    group: 'wagerLimits',
    title: 'Wager Limits',
    about: 'The most you can stake on all your bets together.',
    fields: byPeriod('wager'),
  },
  {
    group: 'wagerLimits',
    title: 'Single Wager Limit',
    about: 'The most you can stake on one bet.',
    fields: single('perwager', 'Per bet', 'Single wager limit'),
  },
  {
    group: 'lossLimits',
    title: 'Loss Limits',
    about: 'The most you can lose: your stakes, less what you have won back.',
    fields: byPeriod('loss'),
  },
  {
    group: 'loginLimits',
    title: 'Time Limit',
    about: 'How long you can be logged in. When the time is up, we log you out.',
    fields: single('daily', 'Each day', 'Daily time limit'),
  },
];

/**
 * Gives "depositLimits.daily", the same form of key that editsOfChanges uses.
 */
export const fieldName = (group: LimitGroup, period: string): string => `${group}.${period}`;

/**
 * A period the group doesn't have reads as "", just like a field left empty.
 */
export const valueOf = (values: LimitFormValues, group: LimitGroup, period: string): string =>
  (values[group] as Record<string, string>)[period] ?? '';

/**
 * Copies the form and the one group that changes; the values passed in stay untouched and the
 * other groups are shared with the copy.
 */
export const withValue = (values: LimitFormValues, group: LimitGroup, period: string, value: string) => ({
  ...values,
  [group]: { ...values[group], [period]: value },
});
