import { useEffect, useState } from 'react';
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

/** The way a price or line has just moved, held for `delay` milliseconds. */
export function useOddsState({ odds, oddsType, id, delay = 2200 }: Reading & { delay?: number }): [OddsDirection] {
  const [last, setLast] = useState<Reading & { direction: OddsDirection }>({ odds, oddsType, id, direction: 'EVEN' });
  // Set while drawing, so that the new price and its arrow appear in one frame.
  if (!Object.is(odds, last.odds) || oddsType !== last.oddsType || id !== last.id) {
    const now = { odds, oddsType, id };
    setLast({ ...now, direction: directionOf(last, now, last.direction) });
  }

  useEffect(() => {
    if (last.direction === 'EVEN') return;
    const timer = setTimeout(() => setLast((held) => ({ ...held, direction: 'EVEN' })), delay);
    return () => clearTimeout(timer);
  }, [last, delay]);

  return [last.direction];
}
