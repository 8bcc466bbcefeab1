import { createChannel, messageBus } from '@varantis/core-data-stream';
import { jurisdictionScope } from '@varantis/platform';
import { z } from 'zod';

const channel = createChannel('casino-jackpots');

const JackpotReference = z.object({ jackpotId: z.string(), gameSupplierId: z.string() });
export type JackpotReference = z.infer<typeof JackpotReference>;

export const batchRegisterTopic = channel.topic('batch.register', {
  sticky: true,
  schema: z.object({ jackpotIds: z.array(JackpotReference), source: z.string() }),
});
export const targetsUpdatedTopic = channel.topic('targets.updated', {
  schema: z.object({
    targets: z.record(
      z.string(),
      z.object({
        targetValue: z.number(),
        currencyCode: z.string(),
        status: z.string(),
        jackpotName: z.string().nullable(),
      }),
    ),
  }),
});
export const pollCompletedTopic = channel.topic('poll.completed', {
  schema: z.object({ jackpotIds: z.array(z.string()), timestamp: z.number(), errors: z.array(z.string()) }),
});

/**
 * The topic keeps its last message only, and a lobby's rows may all register before the engine runs.
 * So what was registered is kept here, by jackpot.
 */
const registered = new Map<string, JackpotReference>();
jurisdictionScope.register({ name: 'jackpots', reset: () => registered.clear() });

export const registeredJackpots = (): JackpotReference[] => [...registered.values()];

interface GameWithJackpot {
  jackpotId?: string | null;
  supplierId?: string | null;
}

/** From now on the amounts of these games' jackpots are followed. `source` names the row or screen. */
export function registerJackpots(games: readonly GameWithJackpot[], source: string): void {
  const jackpotIds = games.flatMap(({ jackpotId, supplierId }) =>
    jackpotId && supplierId ? [{ jackpotId, gameSupplierId: supplierId }] : [],
  );
  if (jackpotIds.length === 0) return;
  for (const reference of jackpotIds) registered.set(reference.jackpotId, reference);
  messageBus.emit(batchRegisterTopic, { jackpotIds, source });
}
