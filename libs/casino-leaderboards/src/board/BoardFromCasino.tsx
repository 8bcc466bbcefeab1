import { Redirect, useLocalSearchParams } from 'expo-router';

import { boardPath } from '../boards/play';

/** The casino's links name a board too. Its pages stand among the rewards. */
export function BoardFromCasino() {
  const { leaderboardId = '' } = useLocalSearchParams<{ leaderboardId: string }>();
  return <Redirect href={boardPath(leaderboardId, 'competition')} />;
}
