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
  if (types.length === 0) {
    return isLoading ? <RoundRobinSkeletonList /> : <EmptyPanel text="Add 3+ selections to create round robin bets" />;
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
