import { useEffect, useReducer, useState } from 'react';
import type { OddsType } from './parseOdds';

export type OddsDirection = 'UP' | 'DOWN' | 'EVEN';

interface Reading {
  odds: number | string | null | undefined;
  oddsType?: OddsType;
  /** Whose price it is. A recycled row shows another selection, and that is no move. */
  id?: string;
}

function toNumber(value: Reading['odds']): number {
  if (typeof value !== 'string') return value ?? 0;
  const [numerator = '', denominator] = value.split('/');
  return denominator === undefined ? Number(value.replace('+', '')) : Number(numerator) / Number(denominator);
}

function directionOf(before: Reading, now: Reading, standing: OddsDirection): OddsDirection {
  // Formats round differently: -155 is 1.64, and in decimal odds "1.65".
  if (now.oddsType === 'SP' || now.oddsType !== before.oddsType || now.id !== before.id) return 'EVEN';
  const older = toNumber(before.odds);
  const newer = toNumber(now.odds);
  if (!older || !newer) return standing;
  if (newer === older) return 'EVEN';
  return newer > older ? 'UP' : 'DOWN';
}

/** The last reading that was drawn, and the way it had moved. */
function holdReading(first: Reading) {
  let last = first;
  let direction: OddsDirection = 'EVEN';
  const directionTo = (now: Reading) =>
    Object.is(now.odds, last.odds) && now.oddsType === last.oddsType && now.id === last.id
      ? direction
      : directionOf(last, now, direction);
  return {
    directionTo,
    direction: () => direction,
    keep(now: Reading) {
      direction = directionTo(now);
      last = now;
    },
    settle() {
      direction = 'EVEN';
    },
  };
}

/** The way a price or line has just moved, held for `delay` milliseconds. */
export function useOddsState({ odds, oddsType, id, delay = 2200 }: Reading & { delay?: number }): [OddsDirection] {
  // What is held changes outside React, so that a price is drawn once: as a state it would cost a second render.
  'use no memo';
  const [held] = useState(() => holdReading({ odds, oddsType, id }));
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const direction = held.directionTo({ odds, oddsType, id });

  useEffect(() => {
    held.keep({ odds, oddsType, id });
    if (held.direction() === 'EVEN') return;
    const timer = setTimeout(() => {
      held.settle();
      redraw();
    }, delay);
    return () => clearTimeout(timer);
  }, [held, odds, oddsType, id, delay]);

  return [direction];
}
