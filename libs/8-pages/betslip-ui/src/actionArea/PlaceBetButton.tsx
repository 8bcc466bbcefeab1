import { placeBetButtonInfo$ } from '@varantis/betslip-data/actionState';
import { betslipStore$, placeWagerStore$ } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import type { BetslipAction } from '@varantis/betslip-data/actionState';

interface PlaceBetButtonProps {
  /** Stakes and payout. */
  description?: string;
  onPress: (action: BetslipAction) => void;
}

export function PlaceBetButton({ description, onPress }: PlaceBetButtonProps) {
  const { action, ...look } = useValue(placeBetButtonInfo$);
  const isBusy = useValue(
    () => betslipStore$.isBetBuildingLoading.get() || placeWagerStore$.placementState.get() === 'placing',
  );
  return (
    <Button
      size="lg"
      fluid
      {...look}
      description={look.description ?? description ?? 'Enter a wager'}
      loading={isBusy}
      testID="place-bet"
      onPress={() => onPress(action)}
    />
  );
}
