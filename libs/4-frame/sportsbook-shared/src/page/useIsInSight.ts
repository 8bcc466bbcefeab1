import { focusManager } from '@tanstack/react-query';
import { useIsFocused, useNavigation } from 'expo-router';
import { useState, useSyncExternalStore } from 'react';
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

const isAppInFront = () => focusManager.isFocused();

/**
 * Whether the player sees the page: on a desktop also around a dialog, which takes the focus from it, and never while
 * another app or browser tab is in front.
 */
export function useIsInSight(): boolean {
  // The same navigation gives another answer each time.
  'use no memo';
  const isInFront = useSyncExternalStore(focusManager.subscribe, isAppInFront, isAppInFront);
  const isFocused = useIsFocused();
  const navigation = useNavigation();
  const isDesktop = useIsDesktopWeb();
  const [wasInSight, setWasInSight] = useState(isFocused);
  const isInSight = isFocused || (wasInSight && isDesktop && isUnderPage(navigation));
  if (isInSight !== wasInSight) setWasInSight(isInSight);
  return isInSight && isInFront;
}
