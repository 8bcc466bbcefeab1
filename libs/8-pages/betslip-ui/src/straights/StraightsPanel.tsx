/*
 * Lists the straight bets of the slip, one card per selection id, with the welcome offer above and
 * a parlay suggestion below. The panel follows only the ids and the loading flag; each card reads
 * its own bet, so typing a stake in one needn't redraw the others.
 */
import { betslipStore$ } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { Body } from '@varantis/ui/Typography';
import { CardSlot } from '../numpad/CardSlot';
import { useStraightSelectionIds } from '../numpad/bets';
import { BetPanel } from '../selection/BetPanel';
import { EmptyPanel } from '../selection/EmptyPanel';
import { ParlaySkeletonList } from '../parlays/ParlayCardSkeleton';
import { ParlayUpsell } from '../upsell/ParlayUpsell';
import { BetslipWelcomeOffer } from '../welcomeOffer/BetslipWelcomeOffer';
import { StraightsCard } from './StraightsCard';
import { WagerAllRow } from './WagerAllRow';

export function StraightsPanel() {
  const ids = useStraightSelectionIds();
  const isLoading = useValue(betslipStore$.isBetBuildingLoading);
  // Loading matters only while the slip is empty: with selections present the cards stay up during
  // a rebuild.
  if (ids.length === 0) return isLoading ? <ParlaySkeletonList /> : <EmptyPanel text="No selections" />;
  return (
    <BetPanel>
      <BetslipWelcomeOffer />
      {ids.length > 1 ? <WagerAllRow count={ids.length} /> : null}
      {ids.map((id) => (
        <CardSlot key={id} id={id} testID={`betslip-selection-${id}`}>
          <StraightsCard selectionId={id} />
        </CardSlot>
      ))}
      <ParlayUpsell />
      {ids.length === 1 && (
        <Body size="xs" color="fg-moderate" className="text-center">
          Parlays, teasers and multiples take more than one selection.
        </Body>
      )}
    </BetPanel>
  );
}
