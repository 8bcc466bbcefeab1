/*
 * Lays the store's current game over the tab, with a close button above and the session clock
 * below. It draws nothing until the store is ready and the overlay open, nor while it is
 * suspended. Each way of closing only sends a topic; the layer goes once the store no longer says
 * it is open.
 */
import type { CasinoRegion } from '@varantis/casino-bridge/region';
import { messageBus } from '@varantis/core-data-stream';
import { SessionTimerFooter } from '@varantis/responsible-gaming/footers/session';
import { Layer } from '@varantis/ui/Layer';
import { Pressable } from '@varantis/ui/Pressable';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { GameInfoComponentMap as Pieces } from './componentMap';
import { GameInfoContent } from './GameInfoContent';
import type { GameInfoStore } from './gameInfoStore';
import { closeRequestedTopic } from './topics';

/**
 * Both are exclusive: at 767 wide the content is stacked, at 768 it stands side by side.
 * HeaderRight is drawn up to 1093.
 */
const PHONE_BELOW = 768;
const TABLET_BELOW = 1094;

const close = () => messageBus.emit(closeRequestedTopic, {});

interface GameInfoOverlayProps {
  store: GameInfoStore;
  region: CasinoRegion;
  /** Something else has to be seen, such as the login or the game itself. */
  suspended?: boolean;
}

/** Lies over the casino tab whenever a game's information is open. */
export function GameInfoOverlay({ store, region, suspended = false }: GameInfoOverlayProps) {
  const isOpen = store.useIsOverlayOpen();
  const isReady = store.useIsReady();
  const game = store.useGameInfo();
  const { width } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  // Has to come after the hooks above, which must run at every render, open or not.
  if (!isReady || !isOpen || suspended) return null;

  // Read while drawing, so pieces that a brand puts into the map later are still picked up.
  // HeaderRight is undefined unless someone sets it.
  const { CloseButton, HeaderRight } = Pieces;
  const header = (
    <View className="mb-[8px] flex-row items-center justify-between">
      <Pressable
        role="button"
        accessibilityLabel="Close"
        hitSlop={12}
        onPress={close}
        className="size-[44px] items-start justify-center"
      >
        <CloseButton />
      </Pressable>
      {width < TABLET_BELOW && HeaderRight && <HeaderRight onClose={close} />}
    </View>
  );
  // The layer may open before there is a record. The dialog then has a general label, and the
  // content shows its skeleton or the error.
  return (
    <Layer active onRequestClose={close}>
      <View
        role="dialog"
        aria-modal
        accessibilityLabel={game?.name ?? 'Game information'}
        className="flex-1 bg-bg-default"
        style={{ paddingTop: insets.top + 16 }}
      >
        <GameInfoContent
          gameId={game?.gameId ?? ''}
          displayMode={width < PHONE_BELOW ? 'page' : 'overlay'}
          store={store}
          region={region}
          headerSlot={header}
        />
        {/* This lies over the page's own clock. */}
        <View className="items-center" style={{ paddingBottom: insets.bottom }}>
          <SessionTimerFooter jurisdiction={region.jurisdictionCode} />
        </View>
      </View>
    </Layer>
  );
}
