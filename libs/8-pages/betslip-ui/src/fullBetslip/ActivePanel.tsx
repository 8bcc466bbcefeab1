/*
 * Shows the cards of the segment that is resolved at the moment. Straights and parlays stay
 * mounted once they have been shown and are only hidden, while round robins and teasers are
 * unmounted when left and start afresh.
 */
import { type BetslipSegment, resolvedSegment$ } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { Activity, type ReactNode, useState } from 'react';
import { RoundRobinsPanel } from '../roundRobins/RoundRobinsPanel';
import { ParlaysPanel } from '../parlays/ParlaysPanel';
import { StraightsPanel } from '../straights/StraightsPanel';
import { TeasersPanel } from '../teaser/TeasersPanel';

/** Keeps its cards, with all that is open in them, while another segment shows. No price redraws them meanwhile. */
function KeptPanel({ isActive, children }: { isActive: boolean; children: ReactNode }) {
  const [wasShown, setWasShown] = useState(isActive);
  // Set while rendering, not in an effect, so React renders again at once and no empty panel
  // appears first. It never goes back to false, and a segment not yet visited mounts nothing.
  if (isActive && !wasShown) setWasShown(true);
  if (!wasShown) return null;
  return <Activity mode={isActive ? 'visible' : 'hidden'}>{children}</Activity>;
}

export function ActivePanel() {
  const segment: BetslipSegment = useValue(resolvedSegment$);
  return (
    <>
      <KeptPanel isActive={segment === 'straight'}>
        <StraightsPanel />
      </KeptPanel>
      <KeptPanel isActive={segment === 'parlay'}>
        <ParlaysPanel />
      </KeptPanel>
      {segment === 'roundRobins' && <RoundRobinsPanel />}
      {segment === 'teasers' && <TeasersPanel />}
    </>
  );
}
