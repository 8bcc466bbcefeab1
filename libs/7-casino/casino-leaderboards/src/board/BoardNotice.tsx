import { messageBus } from '@varantis/core-data-stream';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { Loading } from '@varantis/ui/Loading';
import { View } from 'react-native';

import { isUnknownBoard } from '../api/LeaderboardsHttpV1V2Service';
import { boardReloadRequested } from '../topics';

interface BoardNoticeProps {
  error: Error | null;
  testID?: string;
}

/** In place of a board that isn't there yet: a wait, or why there will be none. */
export function BoardNotice({ error, testID }: BoardNoticeProps) {
  if (!error) {
    return (
      <View className="flex-1 items-center justify-center" testID={testID}>
        <Loading type="spinner" />
      </View>
    );
  }
  return (
    <View className="flex-1 justify-center">
      {isUnknownBoard(error) ? (
        <PageNotice
          isError
          icon="icon_ui_trophy"
          title="There’s no such leaderboard"
          description="It may have been taken down. The others are under Leaderboards."
        />
      ) : (
        <PageNotice
          isError
          title="We couldn’t load this leaderboard"
          description="Please check your connection and try again."
          action={{ text: 'Try Again', onPress: () => messageBus.emit(boardReloadRequested, {}) }}
        />
      )}
    </View>
  );
}
