import { createContext, use, useLayoutEffect, useState } from 'react';

const DEFAULT_Z_INDEX = 9999;

/** The z-index of the layer around. */
export const LayerZIndex = createContext(0);

/** A layer opened from inside another one is never below it: nobody could answer it there. */
export const useZIndex = (wanted = DEFAULT_Z_INDEX): number => Math.max(wanted, use(LayerZIndex));

interface Turn {
  zIndex: number;
  isPresented: boolean;
  present: () => void;
}

const turns = new Set<Turn>();

function presentWhatMay() {
  const waiting = [...turns].filter((turn) => !turn.isPresented).sort((a, b) => b.zIndex - a.zIndex);
  for (const turn of waiting) {
    if ([...turns].some((other) => other.isPresented && other.zIndex > turn.zIndex)) return;
    turn.isPresented = true;
    turn.present();
  }
}

/**
 * A phone stacks its windows in the order in which they come, and to present the higher one anew
 * would lose what the player has entered there. So a layer waits while a higher one is up.
 */
export function useMayPresent(zIndex: number): boolean {
  const [mayPresent, setMayPresent] = useState(false);
  // A window that is up can't change its place, so only the first z-index counts.
  const [firstZIndex] = useState(zIndex);
  useLayoutEffect(() => {
    const turn = { zIndex: firstZIndex, isPresented: false, present: () => setMayPresent(true) };
    turns.add(turn);
    presentWhatMay();
    return () => {
      turns.delete(turn);
      presentWhatMay();
    };
  }, [firstZIndex]);
  return mayPresent;
}
