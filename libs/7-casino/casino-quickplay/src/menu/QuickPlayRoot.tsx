/*
 * Draws the quick-play button and, unless the view state is `collapsed`, the drawer over it. It
 * changes nothing itself: presses go out on the message bus, and the manager answers by changing
 * the store, which brings the next render.
 */
import type { CasinoRegion } from '@varantis/casino-bridge/region';
import { messageBus } from '@varantis/core-data-stream';
import { useIsFocused } from 'expo-router';
import { useEffect } from 'react';
import { View } from 'react-native';

import { GameLaunchDrawer } from './GameLaunchDrawer';
import { QuickPlayPeekabooButton } from './QuickPlayPeekabooButton';
import type { QuickPlayStore } from './quickPlayStore';
import { quickPlayDrawerClosedTopic, quickPlayDrawerOpenedTopic } from './topics';

interface QuickPlayRootProps {
  store: QuickPlayStore;
  region: CasinoRegion;
}

const close = () => messageBus.emit(quickPlayDrawerClosedTopic, {});

export function QuickPlayRoot({ store, region }: QuickPlayRootProps) {
  const status = store.useStatus();
  const isOpen = store.useViewState() !== 'collapsed';
  // A notice or a link may lead to another page, which the drawer would cover.
  const isPageOpen = useIsFocused();
  // Closes with the same message as the player does, so the manager ends a running game too.
  useEffect(() => {
    if (isOpen && !isPageOpen) close();
  }, [isOpen, isPageOpen]);
  // Stands below the hooks, which must run on each render.
  if (status !== 'ready') return null;
  return (
    <View className="absolute inset-0" pointerEvents="box-none" testID="quick-play">
      <QuickPlayPeekabooButton onPress={() => messageBus.emit(quickPlayDrawerOpenedTopic, {})} />
      {isOpen && <GameLaunchDrawer store={store} region={region} onClose={close} />}
    </View>
  );
}
