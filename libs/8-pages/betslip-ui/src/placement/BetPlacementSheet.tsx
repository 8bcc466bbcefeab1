/*
 * Shows the progress of a bet and then its outcome in a drawer that the player can't drag away.
 * The placement state in the store alone opens and closes it; a local copy of the last visible
 * state feeds the content, the height and the label.
 */
import { placeWagerStore$, type PlacementState } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { Drawer } from '@varantis/ui/Drawer';
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PlacementView } from './PlacementView';

const PROGRESS_HEIGHT = 350;
const GAP_ABOVE = 12;

/**
 * BetslipWebPanel asks this too, to swap the bets for the placement view.
 */
export const isSheetVisible = (state: PlacementState): boolean =>
  state === 'placing' || state === 'placedSuccess' || state === 'referring';

const isFullHeight = (state: PlacementState): boolean => state === 'placedSuccess' || state === 'referring';

/** Rises above drawer and full betslip while a bet is placed, and grows for its receipt or the trader. */
export function BetPlacementSheet({ onViewOpenBets }: { onViewOpenBets?: () => void }) {
  const state = useValue(placeWagerStore$.placementState);
  const isVisible = isSheetVisible(state);
  // What it showed last stays in it while it slides away.
  const [shown, setShown] = useState(state);
  // Setting state while rendering makes React render again at once, before the old content is
  // painted. The comparison ends the loop, and `isVisible` keeps a closing state out.
  if (isVisible && shown !== state) setShown(state);
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  // Goes by `shown`, so a receipt keeps its full height while it slides away. In progress, a
  // window 800 high with an inset of 47 opens at 450; one only 360 high, without inset, opens at
  // 12 and not at 10, as the gap wins.
  const isFull = isFullHeight(shown);
  return (
    <Drawer
      open={isVisible}
      stayOpen
      preventDrag
      preventFlick
      disableSheet
      showHandle={false}
      openValue={isFull ? top + GAP_ABOVE : Math.max(top + GAP_ABOVE, height - PROGRESS_HEIGHT)}
      scrollable={false}
      accessibilityLabel={isFull ? 'Bet receipt' : 'Placing your bet'}
      testID="bet-placement-sheet"
    >
      <PlacementView state={shown} onViewOpenBets={onViewOpenBets} />
    </Drawer>
  );
}
