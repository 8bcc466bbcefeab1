/*
 * Puts one limit into the sentence the player reads before confirming. The name picks the same
 * period out of three records: what was entered, what the form began with and what is in force.
 * The first two tell whether anything changed, the entered value against the active one tells
 * whether the limit gets looser, and only a looser limit is given a date. LimitBullet adds the
 * flag that hides dates, so describeChange itself needs no hook.
 */
import { useVrnPamHideGamingLimitsEffectiveAtFlag } from '@varantis/feature-flags';
import { Body } from '@varantis/ui/Typography';

import { isLimitIncreased, NO_LIMIT, type LimitFormValues } from './limitForm';
import type { LimitState, PlayerLimits } from './limitState';
import { formatEffectiveDate, formatTomorrowDate } from './limitTexts';

interface LimitBulletProps {
  label: string;
  /** "depositLimits.daily" */
  name: string;
  formValues: LimitFormValues;
  initialValues: LimitFormValues;
  playerLimits: PlayerLimits;
  prefix?: string;
  suffix?: string;
  formatFn?: (value: string) => string;
  isLogin?: boolean;
}

/**
 * "depositLimits.daily" is split at the dot into group and period. A group or period that isn't
 * there gives undefined. The caller names the type of the value; nothing checks it here.
 */
const read = <Value,>(record: object, name: string): Value | undefined => {
  const [group = '', period = ''] = name.split('.');
  return (record as Record<string, Record<string, Value> | undefined>)[group]?.[period];
};

export function describeChange(props: LimitBulletProps, hidesDates: boolean): string {
  const { label, name, formValues, initialValues, playerLimits, prefix = '', suffix = '', formatFn, isLogin } = props;
  const value = read<string>(formValues, name) ?? '';
  const limit = read<LimitState>(playerLimits, name);
  const isRemoved = value === '' || value === NO_LIMIT;
  const isChanged = value !== read<string>(initialValues, name);
  const isLooser = isLimitIncreased(value, limit?.active.value);
  // With formatFn the prefix is ignored, while the suffix follows either way. A removed limit
  // reads "unlimited" without any of them.
  const amount = isRemoved ? 'unlimited' : `${formatFn ? formatFn(value) : prefix + value}${suffix}`;

  if (!isChanged) return `${label}: ${amount}`;
  if (!isLooser) return `${label} reduced to ${amount}`;

  // The date of a pending change comes first, then the end of the current interval.
  const date = formatEffectiveDate(limit?.pending.effectiveAt ?? limit?.active.resetsAt);
  // Only login limits fall back on tomorrow when no date is known; the others leave the date out.
  const shownDate = hidesDates ? undefined : (date ?? (isLogin ? formatTomorrowDate() : undefined));
  if (isRemoved) return shownDate ? `${label} will be removed on ${shownDate}` : `${label} will be removed`;
  return shownDate
    ? `Your ${label.toLowerCase()} will increase to ${amount} on ${shownDate}`
    : `${label} will increase to ${amount}`;
}

/** One line of what the player is about to confirm. */
export function LimitBullet(props: LimitBulletProps) {
  const hidesDates = useVrnPamHideGamingLimitsEffectiveAtFlag();
  return <Body>{`• ${describeChange(props, hidesDates)}`}</Body>;
}
