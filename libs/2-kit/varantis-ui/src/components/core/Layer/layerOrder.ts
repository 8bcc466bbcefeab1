import { createContext, use, useLayoutEffect, useState } from 'react';

import type { LayerProps } from './types';

export const LAYER_Z_INDEX = {
  default: 9999,
  /** What the app raises by itself and the player has to answer: above every sheet, the cashier's at 10000 included. */
  notice: 15000,
  /** A message in passing, which takes no press. */
  message: 19000,
  /** Hides everything of a player who has left. */
  cover: 20000,
} as const;

/** The z-index of the layer around. */
export const LayerZIndex = createContext(0);

const openLayers = new Set<{ zIndex: number }>();

const highestZIndex = () => Math.max(LAYER_Z_INDEX.default, ...[...openLayers].map(({ zIndex }) => zIndex));

/** A layer opened from inside another one is never below it: nobody could answer it there. */
export function useZIndex(wanted: LayerProps['zIndex'] = LAYER_Z_INDEX.default): number {
  const [topAtOpening] = useState(highestZIndex);
  const zIndex = Math.max(wanted === 'top' ? topAtOpening : wanted, use(LayerZIndex));
  useLayoutEffect(() => {
    const layer = { zIndex };
    openLayers.add(layer);
    return () => void openLayers.delete(layer);
  }, [zIndex]);
  return zIndex;
}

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
