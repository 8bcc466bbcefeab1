/*
 * Shows the game in a phone-sized dialog over the current page while the shared overlay state says
 * that it is open. It also reports whether the window is wide enough for that, which the
 * navigation service reads when the player opens the game.
 */
import { messageBus } from '@varantis/core-data-stream';
import { fetchedOnUse } from '@varantis/platform';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { useValue } from '@varantis/state';
import { Layer } from '@varantis/ui/Layer';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@varantis/ui/Pressable';

import { pageCloseTopic } from '../data/topics';
import { pageOverlay$ } from '../navigation/pageView';

const TierGamePage = fetchedOnUse(async () => (await import('./DominaraBuilderScreen')).TierGamePage);

/**
 * Asks over the bus, as the page's own Back does, so the machine and the service do the closing
 * and the machine's state stays in step.
 */
const close = () => void messageBus.emit(pageCloseTopic, {});

const DominaraBuilderWebOverlayImpl = () => (
  <Layer active onRequestClose={close}>
    <View
      accessibilityLabel="Dominara Builder"
      className="flex-1 items-center justify-center"
      style={{ backgroundColor: 'rgba(0,0,0,0.45)' }}
    >
      <Pressable
        role="button"
        accessibilityLabel="Close Dominara Builder"
        className="cursor-default"
        style={StyleSheet.absoluteFill}
        onPress={close}
      />
      <View
        role="dialog"
        aria-modal
        aria-label="Dominara Builder"
        className="overflow-hidden rounded-2xl bg-bg-default"
        style={{ width: 375, height: 812, maxHeight: '100%' }}
      >
        <TierGamePage />
      </View>
    </View>
  </Layer>
);

/** In a wide window the game lies over the page that it was opened from. */
export function DominaraBuilderWebOverlay() {
  const isDesktopWeb = useIsDesktopWeb();
  const isOpen = useValue(pageOverlay$.isOpen);
  // Has to run while the overlay is closed too, as `openPage` chooses between overlay and page by
  // this value. Narrowing the window later does not close an open overlay.
  useEffect(() => pageOverlay$.isOffered.set(isDesktopWeb), [isDesktopWeb]);
  return isOpen ? <DominaraBuilderWebOverlayImpl /> : null;
}
