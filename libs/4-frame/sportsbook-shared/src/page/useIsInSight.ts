import { useIsFocused, useNavigation } from 'expo-router';
import { useState } from 'react';
import { useIsDesktopWeb } from './useIsDesktopWeb';

interface Navigation {
  getParent(): Navigation | undefined;
  getState(): { routes: readonly { name: string }[]; index: number } | undefined;
}

const TABS = '(tabs)';

/** Something lies over the tabs. */
function isUnderPage(navigation: Navigation | undefined): boolean {
  const state = navigation?.getState();
  if (!navigation || !state) return false;
  const isRoot = state.routes.some(({ name }) => name === TABS);
  return isRoot ? state.routes[state.index]?.name !== TABS : isUnderPage(navigation.getParent());
}

/** Whether the player sees the page: on a desktop also around a dialog, which takes the focus from it. */
export function useIsInSight(): boolean {
  // The same navigation gives another answer each time.
  'use no memo';
  const isFocused = useIsFocused();
  const navigation = useNavigation();
  const isDesktop = useIsDesktopWeb();
  const [wasInSight, setWasInSight] = useState(isFocused);
  const isInSight = isFocused || (wasInSight && isDesktop && isUnderPage(navigation));
  if (isInSight !== wasInSight) setWasInSight(isInSight);
  return isInSight;
}
