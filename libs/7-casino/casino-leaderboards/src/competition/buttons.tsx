/*
 * Ties the shared board buttons to the competition page: the opt-in status is read from its store,
 * and presses on play go out as competitionCtaClicked. Opting in and playing each have a plain
 * button and one in the unified design, and both designs send the same message.
 */
import { messageBus } from '@varantis/core-data-stream';
import { Button } from '@varantis/ui/Button';

import {
  type CtaButtonProps,
  LeaderboardOptInPillUnified,
  OptInLoadingButton,
  OptInPillOrProgress,
  playPressOf,
} from '../board/ctas';
import { competitionCtaClicked } from '../topics';
import { useCompetitionStore } from './store';

const OPT_IN = { text: 'Opt In', testID: 'casino-leaderboards-competition-opt-in' };

interface OptInButtonProps {
  boardId: string;
  disableFillAnimation?: boolean;
}

export const LeaderboardOptInButton = ({ boardId, disableFillAnimation = false }: OptInButtonProps) => (
  <OptInLoadingButton
    {...OPT_IN}
    size="lg"
    boardId={boardId}
    status={useCompetitionStore().useOptInStatus()}
    disableFillAnimation={disableFillAnimation}
  />
);

export const LeaderboardOptInButtonUnified = ({ boardId }: { boardId: string }) => (
  <OptInPillOrProgress {...OPT_IN} boardId={boardId} status={useCompetitionStore().useOptInStatus()} />
);

/**
 * A board without a cta still sends the message, with null for the game and the collection.
 */
const play = ({ cta, boardName }: CtaButtonProps) =>
  messageBus.emit(competitionCtaClicked, playPressOf(cta, boardName));

export function LeaderboardCTAButton(props: CtaButtonProps) {
  // An empty title falls back to "Play" as well, which ?? would not do.
  const text = props.cta?.title || 'Play';
  return (
    <Button
      text={text}
      size="md"
      fluid
      minWidth={200}
      accessibilityLabel={`${text} - ${props.boardName}`}
      onPress={() => play(props)}
    />
  );
}

export const LeaderboardCTAButtonUnified = (props: CtaButtonProps) => (
  <LeaderboardOptInPillUnified
    text="Play Now"
    accessibilityLabel={`Play Now - ${props.boardName}`}
    onPress={() => play(props)}
  />
);
