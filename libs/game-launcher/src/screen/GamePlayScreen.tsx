/*
 * Shows the 'global' launcher once it has a renderer, until then the pending view, and nothing
 * without either.
 */
import { useNavigation, useRouter } from 'expo-router';

import { useGamePlayScreen } from './useGamePlayScreen';

export function GamePlayScreen() {
  const { Renderer, PendingRenderer } = useGamePlayScreen({
    target: 'global',
    router: useRouter(),
    navigation: useNavigation(),
    fallbackRoute: '/casino',
  });
  if (Renderer) return <Renderer />;
  return PendingRenderer && <PendingRenderer />;
}
