import { authState } from '@varantis/core-auth';
import { platformNow, playerScope } from '@varantis/platform';
import { createPersistentStorage } from '@varantis/storage';
import { z } from 'zod';

const storage = createPersistentStorage('kyc_journey_');

/** How a player's identity was checked so far, kept on the device: a review may last for days. */
const RecordSchema = z.object({
  sequence: z.array(z.unknown()).transform((items) => items.filter((item) => typeof item === 'string')),
  review: z.object({ startedAt: z.number().positive().nullable() }).optional().catch(undefined),
});
type JourneyRecord = z.output<typeof RecordSchema>;

const START: JourneyRecord = { sequence: [] };
let record = START;
let isLoaded = false;

function getKey(): string | null {
  const { globalId } = authState.user.peek() ?? {};
  return globalId ? `record_${globalId}` : null;
}

function parse(text: string | undefined): JourneyRecord | null {
  try {
    return RecordSchema.safeParse(JSON.parse(text ?? '')).data ?? null;
  } catch {
    return null;
  }
}

function change(next: JourneyRecord): void {
  record = next;
  const key = getKey();
  if (key) void storage.set(key, JSON.stringify(next)).catch(() => {});
}

/** Reads what an earlier visit of this player left, unless this one has begun to write. */
export async function hydrateKycJourney(): Promise<void> {
  const key = getKey();
  if (isLoaded || !key) return;
  isLoaded = true;
  if (record !== START) return;
  const player = playerScope.mark();
  const stored = parse(await storage.get(key).catch(() => undefined));
  if (stored && record === START && playerScope.isCurrent(player)) record = stored;
}

export function beginKycJourney(): void {
  isLoaded = true;
  change({ sequence: [] });
}

/** Forgets it here; the device keeps it for the player's next visit. */
function resetKycJourney(): void {
  record = START;
  isLoaded = false;
}

export function noteKycMethod(method: string): void {
  if (record.sequence.at(-1) !== method) change({ ...record, sequence: [...record.sequence, method] });
}

export const getKycMethods = (): readonly string[] => record.sequence;
export const getKycMethodSequence = (): string | null => record.sequence.join(' > ') || null;

export const getReviewEpisode = (): { startedAt: number | null } | null => record.review ?? null;

export const beginReviewEpisode = (startedAt: number | null = platformNow()): void =>
  change({ ...record, review: { startedAt } });

/** How long it took in seconds; null when nobody knows when it began. */
export function endReviewEpisode(endedAt = platformNow()): number | null {
  const startedAt = record.review?.startedAt ?? null;
  change({ sequence: record.sequence });
  return startedAt === null || endedAt < startedAt ? null : Math.round((endedAt - startedAt) / 1000);
}

const methods = new Map<string, string>([
  ['device-verification', 'device'],
  ['awaiting-docs', 'document'],
  ['awaiting-dormancy-docs', 'document'],
  ['tethered', 'tethered'],
  ['awaiting-ssn', 'ssn'],
  ['awaiting-kba', 'kba'],
  ['awaiting-review', 'manual_review'],
  ['awaiting-adhoc-docs', 'adhoc_document'],
  ['awaiting-reattest', 'reattest'],
]);

export const methodFromStatus = (status: string | null): string | undefined => methods.get(status ?? '');
export const isManualReviewStatus = (status: string | null): boolean => status === 'awaiting-review';
export const resolutionFromStatus = (status: string | null): 'verified' | 'unverified' =>
  status === 'approved' ? 'verified' : 'unverified';

/** A time that has not come yet is no start of anything. */
export function parseServerTimestamp(text: string | null | undefined, now = platformNow()): number | null {
  const time = Date.parse(text ?? '');
  return time <= now ? time : null;
}

playerScope.register({ name: 'identity checks so far', reset: resetKycJourney });
