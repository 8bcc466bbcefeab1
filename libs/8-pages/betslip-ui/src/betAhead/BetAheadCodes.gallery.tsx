/*
 * Shows the list of bet-ahead codes with sample data in the gallery. The list reads its codes from
 * storage, so the sample writes them there first and mounts the list afterwards. The codes already
 * kept are replaced on the way.
 */
import {
  type BarcodeResponseSchema,
  loadBetAheadState,
  saveBetAheadState,
  withBetAheadCode,
} from '@varantis/betslip-data/betAhead';
import { platformNow } from '@varantis/platform';
import type { GalleryEntry } from '@varantis/ui/gallery';
import { useEffect, useState } from 'react';
import type { z } from 'zod';

import { BetAheadCodes } from './BetAheadCodes';

const HOUR_MS = 3_600_000;

/**
 * A made-up response that ends the given number of hours from now; a negative number gives a code
 * that is over already.
 */
const answer = (hours: number): z.output<typeof BarcodeResponseSchema> => ({
  events: [
    {
      name: 'San Antonio Voltage at Columbus Aviators',
      competitionName: 'Pro Gridiron League',
      markets: [
        {
          name: 'Spread',
          metadata: { line: -3.5 },
          selections: [{ name: 'Columbus Aviators', id: '1007-spread-home' }],
        },
        { name: 'Total Points', metadata: { line: 47.5 }, selections: [{ name: 'Over', id: '1007-total-over' }] },
      ],
    },
  ],
  expiresAt: new Date(platformNow() + hours * HOUR_MS).toISOString(),
  barcode: '2700041188',
  opportunities: { singles: [{ id: '1007-spread-home', requestedLine: -4.5 }] },
});

/** The list reads what the device keeps, so the page keeps a few codes first: over, for today, and for later. */
function Sample() {
  // Holds the list back until the save is done. BetAheadCodes loads once on mount, so mounted
  // earlier it could miss the samples.
  const [isKept, setIsKept] = useState(false);
  useEffect(() => {
    void loadBetAheadState()
      .then((state) => {
        // Emptying codes first keeps the list to these three samples, also when the page is opened
        // again.
        const over = withBetAheadCode({ ...state, codes: [] }, 'PELICAN-14', answer(-1));
        const today = withBetAheadCode(over, 'MAGNOLIA-27', answer(3));
        return saveBetAheadState(withBetAheadCode(today, 'CYPRESS-08', answer(30)));
      })
      .then(() => setIsKept(true));
  }, []);
  return isKept ? <BetAheadCodes /> : null;
}

export const gallery: GalleryEntry = {
  name: 'BetAheadCodes',
  component: Sample,
  width: 340,
};
