/*
 * Lists a card for each available round robin type, or explains why there are none. An empty list
 * shows skeletons while bets are being built, and otherwise a text that depends on the number of
 * selections.
 */
import { betslipStore$ } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { useRoundRobinTypes } from '../numpad/bets';
import { CardSlot } from '../numpad/CardSlot';
import { RoundRobinSkeletonList } from '../parlays/ParlayCardSkeleton';
import { BetPanel } from '../selection/BetPanel';
import { EmptyPanel } from '../selection/EmptyPanel';
import { RoundRobinCard } from './RoundRobinCard';

export function RoundRobinsPanel() {
  const types = useRoundRobinTypes();
  const isLoading = useValue(betslipStore$.isBetBuildingLoading);
  const hasEnough = useValue(() => betslipStore$.selectionCount.get() >= 3);
  // Loading matters only while the list is empty, so cards already shown stay in place during a
  // rebuild.
  if (types.length === 0) {
    if (isLoading) return <RoundRobinSkeletonList />;
    // Selections of one event, or too many of them, can't be combined this way.
    const text = hasEnough
      ? 'There are no round robins for these selections'
      : 'Add 3+ selections to create round robin bets';
    return <EmptyPanel text={text} />;
  }
  return (
    <BetPanel>
      {types.map((type) => (
        <CardSlot key={type} id={type}>
          <RoundRobinCard type={type} />
        </CardSlot>
      ))}
    </BetPanel>
  );
}
