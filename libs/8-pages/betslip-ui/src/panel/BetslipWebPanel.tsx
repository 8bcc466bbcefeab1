import type { BetslipAction } from '@varantis/betslip-data/actionState';
import { placeWagerStore$ } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { View } from 'react-native';
import type { BetslipPlayerProps } from '../actionArea/types';
import { BetslipContainer } from '../fullBetslip/BetslipContainer';
import { isSheetVisible } from '../placement/BetPlacementSheet';
import { PlacementView } from '../placement/PlacementView';

interface BetslipWebPanelProps extends BetslipPlayerProps {
  onAction: (action: BetslipAction) => void;
}

/** The slip in the desktop's right column. Its receipt takes the place of the bets, and leaves the page in sight. */
export function BetslipWebPanel({ onAction, ...player }: BetslipWebPanelProps) {
  const state = useValue(placeWagerStore$.placementState);
  const isPlacement = isSheetVisible(state);
  return (
    <View className="min-h-0 shrink">
      {isPlacement ? (
        <PlacementView state={state} onViewOpenBets={player.onViewOpenBets} />
      ) : (
        <BetslipContainer {...player} isShown onAction={onAction} />
      )}
    </View>
  );
}
