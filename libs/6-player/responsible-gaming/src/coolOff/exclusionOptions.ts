import { isCanadianRegion } from '@varantis/core-jurisdiction';
import { listOf } from '@varantis/core-networking/answers';
import { z } from 'zod';

import { controlledFetchExclusionConfig } from '../controlled-responsible-gaming';
import type { CoolOffStatus } from './coolOffState';

/** What the player's state or province allows. Periods are ISO 8601 durations. */
export const ExclusionConfigSchema = z.object({
  rules: listOf(
    z.object({
      /** "cool-off", "temporary" or "permanent". */
      type: z.string(),
      period: listOf(z.object({ min: z.string().nullish(), max: z.string().nullish() })).nullish(),
    }),
  ).default([]),
});

/** Stands for the choice without an end. */
export const PERMANENT_VALUE = 'PERMANENT';

/** Without an upper bound, so many days more than the lower one are on offer. */
const DEFAULT_SPAN = 10;

function safelyGetDaysFromIsoDuration(duration: string | null | undefined, fallback: number): number {
  const [, days] = /P(\d+)D/i.exec(duration ?? '') ?? [];
  return days === undefined ? fallback : Number.parseInt(days, 10);
}

const DURATION = /^P(?:(\d+)Y)?(?:(\d+)M)?(?:(\d+)D)?$/;
const UNITS = ['Year', 'Month', 'Day'];
/** Of the whole time: the platform may count a month as 30 days, and the last day to its end. */
const TOLERANCE = 0.1;

/** "6 Months", "1 Year 6 Months": whoever excludes themselves must know the whole time. */
export function humanizeIsoDuration(duration: string): string {
  const [, ...counts] = DURATION.exec(duration) ?? [];
  const parts = counts.flatMap((count, index) =>
    Number(count ?? 0) > 0 ? [`${count} ${UNITS[index]}${Number(count) === 1 ? '' : 's'}`] : [],
  );
  return parts.join(' ') || duration;
}

/** Whether the self-exclusion that has just been recorded is another one than was asked for. */
export function isAnotherExclusion({ status, exclusionEnd, readAt }: CoolOffStatus, asked: string): boolean {
  const isPermanent = status === 'permanent';
  if (!isPermanent && !exclusionEnd) return false;
  if (isPermanent || asked === PERMANENT_VALUE) return isPermanent !== (asked === PERMANENT_VALUE);
  const counts = DURATION.exec(asked);
  if (!counts) return false;
  const [years = 0, months = 0, days = 0] = counts.slice(1).map((count) => Number(count ?? 0));
  const end = new Date(readAt);
  end.setFullYear(end.getFullYear() + years, end.getMonth() + months, end.getDate() + days);
  return Math.abs(Date.parse(exclusionEnd ?? '') - end.getTime()) > TOLERANCE * (end.getTime() - readAt);
}

async function fetchRules(jurisdictionCode: string) {
  const answer = await controlledFetchExclusionConfig(jurisdictionCode);
  return ExclusionConfigSchema.parse(await answer.json()).rules;
}

/** Lengths in days: fixed ones in Canada, every one between two bounds elsewhere. */
export async function fetchAndParseCoolOffOptions(jurisdictionCode: string): Promise<number[]> {
  const period = (await fetchRules(jurisdictionCode)).find(({ type }) => type === 'cool-off')?.period;
  if (!period) return [];
  // One without a readable length is no choice.
  const least = period.map(({ min }) => safelyGetDaysFromIsoDuration(min, 0)).filter((days) => days > 0);
  if (isCanadianRegion(jurisdictionCode)) return least;
  const [first = 1] = least;
  const most = safelyGetDaysFromIsoDuration(period[0]?.max, first + DEFAULT_SPAN);
  return Array.from({ length: Math.max(0, most - first + 1) }, (_, index) => first + index);
}

interface SelfExclusionOptions {
  periods: { label: string; value: string }[];
  permanent: boolean;
}

export async function fetchAndParseSelfExclusionOptions(jurisdictionCode: string): Promise<SelfExclusionOptions> {
  const rules = await fetchRules(jurisdictionCode);
  const period = rules.find(({ type }) => type === 'temporary')?.period ?? [];
  return {
    periods: period.flatMap(({ min }) => (min ? { label: humanizeIsoDuration(min), value: min } : [])),
    permanent: rules.some(({ type }) => type === 'permanent'),
  };
}
