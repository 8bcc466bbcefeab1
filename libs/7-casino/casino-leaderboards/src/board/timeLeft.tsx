/*
 * Shows how long a board still runs, as the shared card banner or as a chip drawn here. The
 * unified flag chooses between them, and leaving it out means the card banner. Only the chip makes
 * use of startAt and of the label from useTimer; the card banner is given endAt alone.
 */
import { LeaderboardTimeLeftBanner as CardTimeLeftBanner } from '@varantis/casino-ui/leaderboards';
import { Icon } from '@varantis/ui/Icon';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

import { useTimer } from './timer';

interface ChipProps {
  startAt?: string | null;
  endAt?: string | null;
  testID?: string;
}

/** On its last day it turns yellow. */
function LegacyTimeLeftChip({ startAt, endAt, testID }: ChipProps) {
  // With either date missing the label is empty and isElapsedSoon false, so the chip remains,
  // without text and in its usual colour.
  const { timer, isElapsedSoon } = useTimer(startAt, endAt);
  return (
    <View
      testID={testID}
      className={`flex-row items-center gap-2xs self-start rounded-full px-xs py-2xs ${isElapsedSoon ? '' : 'bg-status-negative'}`}
      style={isElapsedSoon && { backgroundColor: '#FAD525' }}
    >
      <Icon name="ui_clock" size={6} color={isElapsedSoon ? 'fg-global-black' : 'fg-global-white'} />
      <Body size="sm-bold" color={isElapsedSoon ? '#F9315B' : 'fg-global-white'}>
        {timer}
      </Body>
    </View>
  );
}

/** How long a board still runs, in either design. */
export const LeaderboardTimeLeftBanner = ({ unified = true, ...props }: ChipProps & { unified?: boolean }) =>
  unified ? (
    <CardTimeLeftBanner endAt={props.endAt} size="header" testID={props.testID} />
  ) : (
    <LegacyTimeLeftChip {...props} />
  );
