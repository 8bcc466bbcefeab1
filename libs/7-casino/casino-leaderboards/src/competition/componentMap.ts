/*
 * Holds the replaceable parts of the live board in one shared object, which the module fills at
 * the start and the views read as they render. Until then each part draws nothing, so an early
 * render leaves a gap instead of failing.
 */
import type { ComponentType, ReactNode } from 'react';

import type { CtaButtonProps } from '../board/ctas';
import type { LeaderboardNavigationProps } from '../board/LeaderboardNavigation';
import type { LeaderboardRowProps } from '../ranking/rows';
import type { VirtualizedLeaderboard } from '../ranking/VirtualizedLeaderboard';
import type { LeaderProps } from './TopLeaders';

interface ComponentMap {
  Root: ComponentType;
  TopLeaders: ComponentType;
  Leader: ComponentType<LeaderProps>;
  /**
   * Takes its props from the list itself, so a change there reaches the views as a type error.
   */
  VirtualizedList: (props: Parameters<typeof VirtualizedLeaderboard>[0]) => ReactNode;
  LeaderboardRow: ComponentType<LeaderboardRowProps>;
  CTAButton: ComponentType<CtaButtonProps>;
  OptInButton: ComponentType<{ boardId: string }>;
  Navigation: ComponentType<LeaderboardNavigationProps>;
}

const Nothing = () => null;

/** The parts of a live board. The feature that starts puts them in, by edition. */
export const CompetitionComponentMap: ComponentMap = {
  Root: Nothing,
  TopLeaders: Nothing,
  Leader: Nothing,
  VirtualizedList: Nothing,
  LeaderboardRow: Nothing,
  CTAButton: Nothing,
  OptInButton: Nothing,
  Navigation: Nothing,
};
