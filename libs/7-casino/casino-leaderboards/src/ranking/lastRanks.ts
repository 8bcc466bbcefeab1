import { playerScope } from '@varantis/platform';
import { createPersistentStorage, type KeyValueStorage, readStoredRecord } from '@varantis/storage';
import { z } from 'zod';

/** Where a player stood on each board when they last looked: they may have played since, or the board has ended. */
const RanksSchema = z.object({ playerId: z.string(), ranks: z.record(z.string(), z.number()) });

const NAMESPACE = 'leaderboards';
const KEY = 'ranks';

export const createRankStorage = (): KeyValueStorage => createPersistentStorage(NAMESPACE);

let lastWrite: Promise<unknown> = Promise.resolve();

playerScope.register({
  name: 'ranks on leaderboards',
  reset: () => void (lastWrite = lastWrite.then(() => createRankStorage().remove(KEY)).catch(() => undefined)),
});

async function readRanks(storage: KeyValueStorage, playerId: string): Promise<Record<string, number>> {
  const stored = await readStoredRecord(storage, KEY, (value) => RanksSchema.parse(value), { playerId, ranks: {} });
  return stored.playerId === playerId ? stored.ranks : {};
}

/** Remembers where the player stands, and tells where they stood before. */
export function rememberRank(
  storage: KeyValueStorage,
  { playerId, boardId, rank }: { playerId: string; boardId: string; rank: number },
): Promise<number | null> {
  const player = playerScope.mark();
  const work = lastWrite.then(async () => {
    if (!playerScope.isCurrent(player)) return null;
    const ranks = await readRanks(storage, playerId);
    const before = ranks[boardId] ?? null;
    if (before !== rank) {
      await storage.set(KEY, JSON.stringify({ playerId, ranks: { ...ranks, [boardId]: rank } }));
    }
    return before;
  });
  // What the device can't keep is no reason to hide a ranking.
  const settled = work.catch(() => null);
  lastWrite = settled;
  return settled;
}
