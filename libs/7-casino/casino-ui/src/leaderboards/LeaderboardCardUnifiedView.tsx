/*
 * Puts a board's card together from the shell, the banner and a row of buttons. The status decides
 * where a press on the card leads and which buttons appear, and the component itself only reports
 * presses to its callbacks. The left pill takes its label from the same destinationOf that the
 * card's press uses, so the two can't drift apart.
 */
import { Pressable } from '@varantis/ui/Pressable';

import { BoardStatus, type CardBoard, getTierLabel, isTierLocked } from './boards';
import { ButtonRow, DarkPill, GoldPill, TierButton, UnifiedCardShell } from './cardPieces';
import { LeaderboardBannerUnified } from './LeaderboardBannerUnified';

export type BoardDestination = 'details' | 'competition' | 'completed';

/** The page that a board's card leads to: what it is about, how it stands, or how it ended. */
export function destinationOf(status: string): BoardDestination {
  if (status === BoardStatus.COMPLETED) return 'completed';
  // An open board and any status not known here lead to the details.
  return status === BoardStatus.ACTIVATED ? 'competition' : 'details';
}

const CARD_LABEL: Record<BoardDestination, string> = {
  details: 'More Info',
  competition: 'Leaderboard',
  completed: 'Results',
};

interface CardViewProps {
  board: CardBoard;
  /**
   * Reaches only the "Opt In" button, as its busy state.
   */
  isOptInPending: boolean;
  onSelectBoard: (destination: BoardDestination) => void;
  onOpenTier: () => void;
  onOptIn: () => void;
  onCtaPress: () => void;
}

function Buttons({ board, isOptInPending, onOpenTier, onOptIn, onCtaPress }: Omit<CardViewProps, 'onSelectBoard'>) {
  const { name, status, targetTier } = board;
  // Has to come before the other cases: a locked board is still open, so without this return it
  // would offer "Opt In".
  if (isTierLocked(board)) {
    return (
      <Pressable
        role="button"
        accessibilityLabel={`${getTierLabel(targetTier)} Tier Required - ${name}`}
        hitSlop={7}
        onPress={onOpenTier}
        className="px-sm active:opacity-80"
      >
        <TierButton targetTier={targetTier} />
      </Pressable>
    );
  }
  // It gets no press handler here. The page it names is opened by the press on the card around it.
  const left = <DarkPill label={CARD_LABEL[destinationOf(status)]} />;
  // The explicit null leaves the right side without a button, as there is nothing left to join or
  // play.
  if (status === BoardStatus.COMPLETED) return <ButtonRow left={left} right={null} />;
  const right =
    status === BoardStatus.ACTIVATED ? (
      <GoldPill label="Play" accessibilityLabel={`Play - ${name}`} onPress={onCtaPress} />
    ) : (
      <GoldPill
        label="Opt In"
        accessibilityLabel={`Opt In - ${name}`}
        busy={isOptInPending}
        onPress={onOptIn}
        testID="casino-leaderboards-opt-in"
      />
    );
  return <ButtonRow left={left} right={right} />;
}

/** One board, as the casino brands show it. */
export const LeaderboardCardUnifiedView = ({ onSelectBoard, ...props }: CardViewProps) => (
  <UnifiedCardShell
    accessibilityLabel={props.board.name}
    onPress={() => onSelectBoard(destinationOf(props.board.status))}
    tileImageUrl={props.board.tileImageUrl}
    banner={<LeaderboardBannerUnified board={props.board} />}
    buttons={<Buttons {...props} />}
  />
);
