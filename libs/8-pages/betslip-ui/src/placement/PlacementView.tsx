import { stopWaitingForBet } from '@varantis/betslip-data/placement';
import { placeWagerStore$, type PlacementState } from '@varantis/betslip-data/store';
import { useIsLate } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Loading } from '@varantis/ui/Loading';
import { Body, Heading } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { BetReceipt } from '../receipt/BetReceipt';
import { BetReferralModal } from '../referral/BetReferralModal';

/** The player's list of bets is looked at once before the sheet goes. */
function StopWaiting() {
  const [isPressed, setIsPressed] = useState(false);
  function stop() {
    setIsPressed(true);
    stopWaitingForBet();
  }
  return (
    <View>
      <Button type="secondary" text="Stop Waiting" status={isPressed ? 'pending' : undefined} onPress={stop} />
    </View>
  );
}

function PlacingBet() {
  const isLate = useIsLate(useValue(() => placeWagerStore$.placementState.get() === 'placing'));
  return (
    <View className="flex-1 items-center justify-center gap-md p-xl" role="status" accessibilityLiveRegion="polite">
      <Loading size="lg" />
      <View className="items-center gap-2xs">
        <Heading size="lg-bold">Placing your bet</Heading>
        <Body size="sm" color="fg-moderate" className="text-center">
          {isLate
            ? 'No answer has come yet. You can go on meanwhile: we’ll tell you as soon as we know whether your bet was placed.'
            : 'This usually takes a moment. Please keep the app open.'}
        </Body>
      </View>
      {isLate && <StopWaiting />}
    </View>
  );
}

interface PlacementViewProps {
  state: PlacementState;
  onViewOpenBets?: () => void;
}

/** Progress, then the receipt or the trader. A phone shows it in a sheet, the desktop in its panel. */
export function PlacementView({ state, onViewOpenBets }: PlacementViewProps) {
  if (state === 'placedSuccess') return <BetReceipt onViewOpenBets={onViewOpenBets} />;
  if (state === 'referring') {
    // The slip is there again as soon as the trader's view has gone.
    return <BetReferralModal onReturnToBetslip={() => undefined} onRouteToMyBets={() => onViewOpenBets?.()} />;
  }
  return <PlacingBet />;
}
