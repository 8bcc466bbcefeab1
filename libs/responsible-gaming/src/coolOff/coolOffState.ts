import { z } from 'zod';

export const CoolOffStatusSchema = z.object({
  /** "cool-off" during one. A player without any exclusion has another status. */
  status: z.string(),
  exclusionEnd: z.string().nullish(),
});

export type CoolOffStatus = z.output<typeof CoolOffStatusSchema>;

export const COOL_OFF_STATE = {
  NOT_EXCLUDED: 'not-excluded',
  ACTIVE: 'active',
  /** It has ended, and its record is still there. */
  POST_ACTIVE: 'post-active',
} as const;

export type CoolOffState = (typeof COOL_OFF_STATE)[keyof typeof COOL_OFF_STATE];

/** A cool-off without a readable end goes on. */
export function deriveCoolOffState(record: CoolOffStatus | null | undefined, now: number = Date.now()): CoolOffState {
  if (record?.status !== 'cool-off') return COOL_OFF_STATE.NOT_EXCLUDED;
  const hasEnded = record.exclusionEnd ? Date.parse(record.exclusionEnd) < now : false;
  return hasEnded ? COOL_OFF_STATE.POST_ACTIVE : COOL_OFF_STATE.ACTIVE;
}
