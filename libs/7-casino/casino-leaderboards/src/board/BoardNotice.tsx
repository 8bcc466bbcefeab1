import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { messageBus } from '@varantis/core-data-stream';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { Loading } from '@varantis/ui/Loading';
import { View } from 'react-native';

import { isUnknownBoard } from '../api/LeaderboardsHttpV1V2Service';
import { boardReloadRequested } from '../topics';
import { LeaderboardBackChevron } from './LeaderboardNavigationUnified';

interface BoardNoticeProps {
  error: Error | null;
  testID?: string;
}

function Notice({ error }: { error: Error }) {
  return isUnknownBoard(error) ? (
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
  );
}

/** In place of a board that isn't there yet: a wait, or why there will be none. */
export const BoardNotice = ({ error, testID }: BoardNoticeProps) => (
  <View className="flex-1" testID={error ? undefined : testID}>
    {/* Where the header has no way back, the board's own navigation would have it. */}
    {isCasinoOnly && (
      <View className="px-sm">
        <LeaderboardBackChevron />
      </View>
    )}
    <View className={`flex-1 justify-center ${error ? '' : 'items-center'}`}>
      {error ? <Notice error={error} /> : <Loading type="spinner" />}
    </View>
  </View>
);
