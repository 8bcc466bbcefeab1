import { Button } from '@varantis/ui/Button';

import type { MyRank } from '../api/records';
import type { VisibleRange } from './store';

interface JumpSituation {
  myRank: MyRank | null;
  visibleRange: VisibleRange;
  isScrolling: boolean;
  rankOffset: number;
  hasEntries: boolean;
}

/** Where a press would take the player: to their own row, or back to the best. */
export function useJumpButton(situation: JumpSituation): 'none' | 'top' | 'player' {
  const { myRank, visibleRange, isScrolling, rankOffset, hasEntries } = situation;
  const { start, end } = visibleRange;
  if (isScrolling || !hasEntries || (start === 0 && end === 0)) return 'none';
  if (!myRank) return 'top';
  // The player's row is no part of the list.
  if (myRank.rank < rankOffset) return start === 0 ? 'none' : 'top';
  return myRank.rank >= start + rankOffset && myRank.rank <= end + rankOffset ? 'top' : 'player';
}

export const JumpButton = ({ state, onPress }: { state: 'top' | 'player'; onPress: () => void }) => {
  const text = state === 'top' ? 'Jump to Top' : 'Jump to Me';
  return (
    <Button
      text={text}
      accessibilityLabel={text}
      type="tertiary"
      variant="pill"
      size="sm"
      className="self-center"
      onPress={onPress}
    />
  );
};
