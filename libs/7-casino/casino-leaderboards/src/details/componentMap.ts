import type { ComponentType } from 'react';

import type { CtaButtonProps } from '../board/ctas';
import type { LeaderboardNavigationProps } from '../board/LeaderboardNavigation';

interface ComponentMap {
  Root: ComponentType;
  Title: ComponentType<{ title: string }>;
  Navigation: ComponentType<LeaderboardNavigationProps & { surface?: 'gradient' | 'bg-default' }>;
  OptInButton: ComponentType<{ boardId: string }>;
  CTAButton: ComponentType<CtaButtonProps>;
}

const Nothing = () => null;

/** The parts of a board's overview. The feature that starts puts them in, by edition. */
export const DetailsComponentMap: ComponentMap = {
  Root: Nothing,
  Title: Nothing,
  Navigation: Nothing,
  OptInButton: Nothing,
  CTAButton: Nothing,
};
