import { betslipStore$ } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { useParlayIds } from '../numpad/bets';
import { CardSlot } from '../numpad/CardSlot';
import { BetPanel } from '../selection/BetPanel';
import { EmptyPanel } from '../selection/EmptyPanel';
import { parlaysHint } from '../selection/segmentHints';
import { ParlayCard } from './ParlayCard';
import { ParlaySkeletonList } from './ParlayCardSkeleton';

export function ParlaysPanel() {
  const ids = useParlayIds();
  const isLoading = useValue(betslipStore$.isBetBuildingLoading);
  const hint = useValue(parlaysHint);
  // Loading matters only without ids, so cards already there stay in place while the bets are
  // built again.
  if (ids.length === 0) {
    return isLoading ? <ParlaySkeletonList /> : <EmptyPanel text={hint} />;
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
