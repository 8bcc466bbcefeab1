import type { PlacementState } from '@varantis/betslip-data/store';
import { Loading } from '@varantis/ui/Loading';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { BetReceipt } from '../receipt/BetReceipt';
import { BetReferralModal } from '../referral/BetReferralModal';

function PlacingBet() {
  return (
    <View className="flex-1 items-center justify-center gap-md p-xl" role="status" accessibilityLiveRegion="polite">
      <Loading size="lg" />
      <View className="items-center gap-2xs">
        <Heading size="lg-bold">Placing your bet</Heading>
        <Body size="sm" color="fg-moderate" className="text-center">
          This usually takes a moment. Please keep the app open.
        </Body>
      </View>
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
