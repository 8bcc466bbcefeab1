/*
 * Connects the overview page's opt-in and play buttons, each in two styles, to the store and the
 * bus. The opt-in buttons read their status from the details store and so must render inside its
 * provider. The play buttons only send a message.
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
import { detailsCtaClicked } from '../topics';
import { useDetailsStore } from './store';

export const DetailsOptInButton = ({ boardId }: { boardId: string }) => (
  <OptInLoadingButton
    boardId={boardId}
    text="Opt In"
    status={useDetailsStore().useOptInStatus()}
    size="lg"
    testID="casino-leaderboards-details-opt-in"
  />
);

export const DetailsOptInButtonUnified = ({ boardId }: { boardId: string }) => (
  <OptInPillOrProgress
    boardId={boardId}
    text="Opt In and Play"
    status={useDetailsStore().useOptInStatus()}
    testID="casino-leaderboards-details-opt-in-unified"
  />
);

/**
 * A missing button and an empty title both give 'Play', which ?? would not do for the empty one.
 */
const textOf = ({ cta }: CtaButtonProps) => cta?.title || 'Play';
/**
 * The details machine listens to this topic and does the navigating.
 */
const play = ({ cta, boardName }: CtaButtonProps) => messageBus.emit(detailsCtaClicked, playPressOf(cta, boardName));

export const DetailsCTAButton = (props: CtaButtonProps) => (
  <Button
    text={textOf(props)}
    size="md"
    fluid
    accessibilityLabel={`${textOf(props)} - ${props.boardName}`}
    onPress={() => play(props)}
  />
);

export const DetailsCTAButtonUnified = (props: CtaButtonProps) => (
  <LeaderboardOptInPillUnified
    text={textOf(props)}
    accessibilityLabel={`${textOf(props)} - ${props.boardName}`}
    onPress={() => play(props)}
  />
);
