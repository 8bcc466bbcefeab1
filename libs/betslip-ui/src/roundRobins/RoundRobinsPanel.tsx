/*
 * Lists one card for each round robin type on offer, or fills the panel with a skeleton or a hint
 * when there are none.
 */
import { betslipStore$ } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { useRoundRobinTypes } from '../numpad/bets';
import { CardSlot } from '../numpad/CardSlot';
import { RoundRobinSkeletonList } from '../parlays/ParlayCardSkeleton';
import { BetPanel } from '../selection/BetPanel';
import { EmptyPanel } from '../selection/EmptyPanel';
import { roundRobinsHint } from '../selection/segmentHints';
import { RoundRobinCard } from './RoundRobinCard';

export function RoundRobinsPanel() {
  const types = useRoundRobinTypes();
  const isLoading = useValue(betslipStore$.isBetBuildingLoading);
  // `useValue` gets the function itself, so the text follows the selection count that the function
  // reads.
  const hint = useValue(roundRobinsHint);
  // Loading matters only while the list is empty: cards already on screen stay there during a
  // rebuild.
  if (types.length === 0) {
    return isLoading ? <RoundRobinSkeletonList /> : <EmptyPanel text={hint} />;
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
