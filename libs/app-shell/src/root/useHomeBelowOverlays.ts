import { useNavigationContainerRef } from 'expo-router';
import { CommonActions } from 'expo-router/react-navigation';
import { useEffect } from 'react';

/** Pages that lie over another one: alone they would stand on nothing. */
const OVERLAYS = ['(modal)', '(dialog)', '(modals_reward_center)', 'offline-settings', 'support/need-help'];

/**
 * A browser that opens or reloads an address inside a modal has no page below it. The home page is
 * slipped in, so that the modal can be closed as it was opened. On the phone the router does it.
 */
export function useHomeBelowOverlays(): void {
  const container = useNavigationContainerRef();
  useEffect(() => {
    const root = container.getRootState()?.routes[0]?.state ?? container.getRootState();
    const [only, ...others] = root?.routes ?? [];
    if (!root?.key || !only || others.length > 0 || !OVERLAYS.includes(only.name)) return;
    container.dispatch({
      ...CommonActions.reset({ index: 1, routes: [{ name: '(tabs)' }, only] } as never),
      target: root.key,
    });
  }, [container]);
}
