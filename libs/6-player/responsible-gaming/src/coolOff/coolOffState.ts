import { TimeSchema } from '@varantis/core-networking/answers';
import { z } from 'zod';

export const CoolOffStatusSchema = z.object({
  /** "cool-off" during one. A player without any exclusion has another status. */
  status: z.string(),
  exclusionEnd: TimeSchema,
});

export interface CoolOffStatus extends z.output<typeof CoolOffStatusSchema> {
  /** By the platform's clock: a phone's can be set forward, and must not end a break early. */
  readAt: number;
}

export const COOL_OFF_STATE = {
  NOT_EXCLUDED: 'not-excluded',
  ACTIVE: 'active',
  /** It has ended, and its record is still there. */
  POST_ACTIVE: 'post-active',
} as const;

export type CoolOffState = (typeof COOL_OFF_STATE)[keyof typeof COOL_OFF_STATE];

/** One without an end, or with one that can't be read, goes on. */
const hasEnded = ({ exclusionEnd, readAt }: CoolOffStatus) =>
  exclusionEnd !== null && Date.parse(exclusionEnd) < readAt;

export function deriveCoolOffState(record: CoolOffStatus | null | undefined): CoolOffState {
  if (record?.status !== 'cool-off') return COOL_OFF_STATE.NOT_EXCLUDED;
  return hasEnded(record) ? COOL_OFF_STATE.POST_ACTIVE : COOL_OFF_STATE.ACTIVE;
}

/** Whether a self-exclusion is in force. The record may still list one that is over. */
export const isSelfExcluded = (record: CoolOffStatus | null | undefined): boolean =>
  (record?.status === 'temporary' || record?.status === 'permanent') && !hasEnded(record);
