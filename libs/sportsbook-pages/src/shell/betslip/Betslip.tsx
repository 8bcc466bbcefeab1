/*
 * Decides when the phone's betslip is mounted, and with that when its code is fetched. Once
 * wanted, it stays mounted for as long as this component does.
 */
import { betslipStore$, openFullBetslipRequest$ } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { useState } from 'react';
import { fetchedOnUse } from '../fetchedOnUse';
import type { SportsbookLayout } from '../useSportsbookLayout';

const BetslipSurface = fetchedOnUse(async () => (await import('./BetslipSurface')).BetslipSurface);

const isWanted = () =>
  betslipStore$.selectionCount.get() > 0 ||
  betslipStore$.maxSelectionsAlertPending.get() ||
  openFullBetslipRequest$.get();

/** The phone's betslip. Nothing of it is fetched before the first selection. */
export function Betslip({ layout }: { layout: SportsbookLayout }) {
  const isWantedNow = useValue(isWanted);
  const [wasWanted, setWasWanted] = useState(isWantedNow);
  // Set during render, so React renders again at once. It is never set back: when the count goes
  // from 1 to 0, the surface stays.
  if (isWantedNow && !wasWanted) setWasWanted(true);
  return wasWanted ? <BetslipSurface layout={layout} /> : null;
}
