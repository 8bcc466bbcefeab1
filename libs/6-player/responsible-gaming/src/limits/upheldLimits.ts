import { platformNow } from '@varantis/platform';
import { z } from 'zod';
import { editsOfChanges } from './limitForm';
import type { LimitState, PlayerLimits } from './limitState';

/**
 * By "group.period": what the player wants, and what they wanted before. A wish without an answer may still be carried
 * out, after the newer one, and undo it.
 */
export const UpheldLimitsSchema = z.record(z.string(), z.object({ value: z.string(), older: z.array(z.string()) }));
export type UpheldLimits = z.output<typeof UpheldLimitsSchema>;

type Changes = Record<string, Record<string, string>>;

/** Undefined for no limit, however it was chosen. */
const amountOf = (value: string): number | undefined => Number(value) || undefined;

export const limitAt = (limits: PlayerLimits, name: string): LimitState | undefined => {
  const [group, period = ''] = name.split('.') as [keyof PlayerLimits, string?];
  return limits[group]?.[period];
};

/** `open` has no answer yet, `upheld` is saved. `valueNow` is asked for what the new wish leaves out of the open one. */
export function upholdAgainst(
  changes: Changes,
  open: { changes: Changes; upheld?: UpheldLimits } | undefined,
  upheld: UpheldLimits | undefined,
  valueNow: (name: string, openValue: string) => string,
): UpheldLimits {
  const wanted = editsOfChanges(changes);
  const earlier: UpheldLimits = { ...upheld, ...open?.upheld };
  for (const [name, value = ''] of Object.entries(editsOfChanges(open?.changes ?? {}))) {
    earlier[name] = { value: valueNow(name, value), older: [...(earlier[name]?.older ?? []), value] };
  }
  return Object.fromEntries(
    Object.entries(earlier).flatMap(([name, before]) => {
      const value = wanted[name] ?? before.value;
      const older = [...new Set([...before.older, before.value])].filter((one) => amountOf(one) !== amountOf(value));
      return older.length > 0 ? [[name, { value, older }]] : [];
    }),
  );
}

interface Undone {
  /** Lower limits, to be set again. */
  lower: Changes;
  /** A higher limit is lost. The lower one may be the player's newest wish, on another device: only they may raise it. */
  hasHigher: boolean;
}

/** What an older wish has undone. A limit that was asked for after `until` is a newer one, from another device. */
export function findUndone(upheld: UpheldLimits, limits: PlayerLimits, until: number): Undone {
  const undone: Undone = { lower: {}, hasHigher: false };
  for (const [name, { value, older }] of Object.entries(upheld)) {
    const { active = {}, pending = {} } = limitAt(limits, name) ?? {};
    // What waits will hold in the end. Without a value it takes the limit away.
    const last: LimitState['pending'] = pending.value !== undefined || pending.effectiveAt ? pending : active;
    const isOlder = older.some((one) => amountOf(one) === last.value) && last.value !== amountOf(value);
    if (!isOlder || (Date.parse(last.createdAt ?? '') || platformNow()) > until) continue;
    const [group = '', period = ''] = name.split('.');
    if ((amountOf(value) ?? Infinity) > (last.value ?? Infinity)) undone.hasHigher = true;
    else undone.lower[group] = { ...undone.lower[group], [period]: value };
  }
  return undone;
}
