/*
 * Feeds the router's state into useGamePlayScreen for the 'global' launcher and draws what comes
 * back: the game if there is one, else the wait for it, else nothing.
 */
import { casinoPath } from '@varantis/core-buildtime-config';
import { useIsFocused, useNavigation, useRouter, useSegments } from 'expo-router';

import { useGamePlayScreen } from './useGamePlayScreen';

export function GamePlayScreen() {
  const { Renderer, PendingRenderer } = useGamePlayScreen({
    target: 'global',
    router: useRouter(),
    navigation: useNavigation(),
    fallbackRoute: casinoPath(),
    isFocused: useIsFocused(),
    isElsewhere: useSegments()[0] === '(tabs)',
  });
  if (Renderer) return <Renderer />;
  return PendingRenderer && <PendingRenderer />;
}
