import type { StraightModel } from '../store';

/** One subscription for each selection that needs it. They wait for the stream and outlive its interruptions. */
export function createFollowers(follow: (straight: StraightModel) => () => void) {
  const stops = new Map<string, () => void>();

  function stop(selectionId: string): void {
    stops.get(selectionId)?.();
    stops.delete(selectionId);
  }

  return {
    /** Follows these and no others. */
    sync(straights: readonly StraightModel[]): void {
      const wanted = new Set(straights.map(({ selectionId }) => selectionId));
      for (const selectionId of [...stops.keys()]) if (!wanted.has(selectionId)) stop(selectionId);
      for (const straight of straights) {
        if (!stops.has(straight.selectionId)) stops.set(straight.selectionId, follow(straight));
      }
    },
    stopAll(): void {
      for (const selectionId of [...stops.keys()]) stop(selectionId);
    },
  };
}
