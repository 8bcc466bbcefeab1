import { betslipStore$ } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { useState } from 'react';

/** "quickbet" is the open drawer, which covers the page; "closed" is the bar that rests on the tab bar. */
type DrawerMode = 'quickbet' | 'closed';

const BETSLIP_DRAWER_COLLAPSED_HEIGHT = 56;

const getDrawerHeight = (mode: DrawerMode | undefined) => (mode === 'closed' ? BETSLIP_DRAWER_COLLAPSED_HEIGHT : 0);

const usable = (height: number) => (Number.isFinite(height) && height > 0 ? height : 0);

const computeBetslipTabBarHeight = (tabBarHeight: number, drawerHeight: number) =>
  usable(tabBarHeight) + usable(drawerHeight);

/** The space that pages leave free at their end. */
export function useBetslipDrawerInset(tabBarHeight: number) {
  const [mode, handleDrawerModeChange] = useState<DrawerMode>();
  // The drawer goes with the last selection, and doesn't report that.
  const hasSelections = useValue(() => betslipStore$.selectionCount.get() > 0);
  const drawerHeight = getDrawerHeight(hasSelections ? mode : undefined);
  return { handleDrawerModeChange, betslipTabBarHeight: computeBetslipTabBarHeight(tabBarHeight, drawerHeight) };
}
