/*
 * Turns untyped push messages into news about the stage track. Both exported functions check a
 * message against the same loose schema and give null or undefined when it doesn't fit, rather
 * than throw. A progress push becomes points and a percentage under its own entity id, while an
 * award push becomes an award state under the id of the stage it belongs to.
 */
import { z } from 'zod';

import type { StagePatch } from './store';

/**
 * A value of the wrong type becomes null instead of making the whole push invalid.
 */
const numeric = z.union([z.number(), z.string()]).nullish().catch(null);
const text = z.string().nullish().catch(null);

const ZiqniPushEventSchema = z.looseObject({
  entityType: z.string(),
  entityId: z.string().min(1),
  percentageComplete: numeric,
  points: numeric,
  currentState: numeric,
  statusCode: numeric,
  metadata: z
    .looseObject({
      percentageComplete: numeric,
      score: numeric,
      statusCode: numeric,
      parentId: text,
      parentType: text,
    })
    .nullish(),
  entityParentId: text,
  entityRefId: text,
});

/** Texts count as the numbers that they are. */
function numberOf(...values: (string | number | null | undefined)[]): number | undefined {
  // The first filled value decides, even if it isn't a number: ('', '40') gives 40 and (0, 5)
  // gives 0, but ('abc', 5) gives undefined.
  const value = values.find((one) => one !== null && one !== undefined && one !== '');
  const number = Number(value);
  return value === undefined || !Number.isFinite(number) ? undefined : number;
}

/** What a push says about one stage of the track; null when it says nothing about any. */
export function mapZiqniPushToPatch(message: unknown): StagePatch | null {
  const push = ZiqniPushEventSchema.safeParse(message);
  if (!push.success) return null;
  const { entityType, entityId, metadata, entityParentId, entityRefId } = push.data;
  if (entityType !== 'Award') {
    const percentageComplete = numberOf(push.data.percentageComplete, metadata?.percentageComplete);
    if (percentageComplete === undefined) return null;
    const points = numberOf(push.data.points, metadata?.score) ?? 0;
    return { entityId, optInStatus: { points, percentageComplete } };
  }
  const statusCode = numberOf(push.data.currentState, metadata?.statusCode);
  // An award push carries the award's id as its entityId, so the stage must come from a parent.
  // One marked as an achievement goes first, and || also passes over empty ids.
  const parent = metadata?.parentType === 'Achievement' ? metadata.parentId : undefined;
  const stageId = parent || entityParentId || entityRefId || metadata?.parentId;
  return statusCode === undefined || !stageId ? null : { entityId: stageId, award: { id: entityId, statusCode } };
}

/** The state that a push gives to one award, if it speaks of that one. */
export function awardStateIn(message: unknown, awardId: string): number | undefined {
  const push = ZiqniPushEventSchema.safeParse(message);
  if (!push.success || push.data.entityType !== 'Award' || push.data.entityId !== awardId) return undefined;
  return numberOf(push.data.currentState, push.data.statusCode);
}
