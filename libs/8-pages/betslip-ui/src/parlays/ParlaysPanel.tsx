/*
 * Lists the parlays of the slip, one card in a slot for each id. It reads ids only and leaves each
 * ParlayCard to look up its own parlay.
 */
import { betslipStore$ } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { useParlayIds } from '../numpad/bets';
import { CardSlot } from '../numpad/CardSlot';
import { BetPanel } from '../selection/BetPanel';
import { EmptyPanel } from '../selection/EmptyPanel';
import { ParlayCard } from './ParlayCard';
import { ParlaySkeletonList } from './ParlayCardSkeleton';

export function ParlaysPanel() {
  const ids = useParlayIds();
  const isLoading = useValue(betslipStore$.isBetBuildingLoading);
  // Loading matters only while there is no parlay: cards that are there already stay during a
  // rebuild.
  if (ids.length === 0) {
    return isLoading ? <ParlaySkeletonList /> : <EmptyPanel text="Add 2+ selections to create a parlay" />;
  }
  return (
    <BetPanel>
      {ids.map((id) => (
        <CardSlot key={id} id={id}>
          <ParlayCard parlayId={id} />
        </CardSlot>
      ))}
    </BetPanel>
  );
}
