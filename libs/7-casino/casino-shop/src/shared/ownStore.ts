import { createNewestOnly, type Turn } from '@varantis/casino-bridge/runner';

/**
 * A page may still be mounted when the next one of its kind opens, and both share one store: only the newest
 * writes to it and acts on presses. What it held leaves with it, or the next page would begin with it.
 */
export function createStoreOwner(reset: () => void): () => Turn {
  const turns = createNewestOnly();
  return () => {
    const turn = turns.enter();
    reset();
    return {
      isNewest: turn.isNewest,
      leave: () => {
        if (turn.isNewest()) reset();
        turn.leave();
      },
    };
  };
}
