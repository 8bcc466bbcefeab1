import { createPersistentStorage, readStoredRecord } from '@varantis/storage';
import { z } from 'zod';

// Where a player may not have an account is told by a login alone, and has to outlast a restart: an
// account offered there would be refused.

const KEY = 'ineligible';
const storage = createPersistentStorage('csa_');
const Kept = z.object({ playerId: z.string(), universes: z.array(z.string()) });

let kept: z.output<typeof Kept> | null = null;
let reading: Promise<void> | undefined;

/** Until it settles, nothing may be offered to a player whose session was restored. */
export function readIneligibleStates(): Promise<void> {
  reading ??= readStoredRecord(storage, KEY, (value) => Kept.parse(value), null).then((stored) => {
    kept ??= stored;
  });
  return reading;
}

export const recallIneligibleStates = (playerId: string): string[] | null =>
  kept?.playerId === playerId ? kept.universes : null;

export function keepIneligibleStates(playerId: string, universes: string[]): void {
  if (recallIneligibleStates(playerId)?.join() === universes.join()) return;
  kept = { playerId, universes };
  const write = universes.length > 0 ? storage.set(KEY, JSON.stringify(kept)) : storage.remove(KEY);
  write.catch(() => {});
}

export function forgetIneligibleStates(): void {
  kept = null;
  storage.remove(KEY).catch(() => {});
}
