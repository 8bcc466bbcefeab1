import type { ComponentType, ReactNode } from 'react';

import type { RankChangeAnimation } from '../ranking/RankChangeAnimation';
import type { LeaderboardRowProps } from '../ranking/rows';
import type { VirtualizedLeaderboard } from '../ranking/VirtualizedLeaderboard';

interface ComponentMap {
  Root: ComponentType;
  RankChangeAnimation: (props: Parameters<typeof RankChangeAnimation>[0]) => ReactNode;
  LeaderboardRow: ComponentType<LeaderboardRowProps>;
  VirtualizedList: (props: Parameters<typeof VirtualizedLeaderboard>[0]) => ReactNode;
}

const Nothing = () => null;

/** The parts of a board's results. The feature that starts puts them in, by edition. */
export const CompletedComponentMap: ComponentMap = {
  Root: Nothing,
  RankChangeAnimation: Nothing,
  LeaderboardRow: Nothing,
  VirtualizedList: Nothing,
};
