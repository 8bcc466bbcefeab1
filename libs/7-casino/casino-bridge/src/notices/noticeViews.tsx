/*
 * Draws the current notice from the store, as a dialog for a tax form or as a banner for a
 * promotion. Presses go out as topics on the message bus, and nothing here changes what is
 * displayed. The machine answers by writing to the store, which renders the view again. The one
 * direct write is the reset when the view unmounts.
 */
import { messageBus } from '@varantis/core-data-stream';
import { Button } from '@varantis/ui/Button';
import { LAYER_Z_INDEX, Layer } from '@varantis/ui/Layer';
import { Overlay } from '@varantis/ui/Overlay';
import { Pressable } from '@varantis/ui/Pressable';
import { Icon } from '@varantis/ui/Icon';
import { Body, Heading } from '@varantis/ui/Typography';
import { type ComponentType, type ReactNode, use, useEffect } from 'react';
import { Platform, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import type { W2GStore } from './noticeStore';
import {
  pwtConfirmExitConfirmedEvent,
  pwtConfirmExitDismissedEvent,
  pwtViewDetailsRequestedEvent,
  w2gDismissedEvent,
} from './noticeTopics';

interface W2GOverlayViewProps {
  title: string;
  message: string;
  onDismiss: () => void;
}

/**
 * `open` is fixed, so the dialog goes away only when `W2GView` stops rendering it. The button and
 * any other way of closing both end in `onDismiss`.
 */
const W2GOverlayView = ({ title, message, onDismiss }: W2GOverlayViewProps) => (
  <Overlay
    open
    size="sm"
    zIndex="top"
    ctaInline={false}
    onOpenChange={(open) => !open && onDismiss()}
    content={{
      title,
      body: message,
      primaryCta: 'Ok',
      primaryButton: { onPress: onDismiss },
      ids: { ctas: { close: { testID: 'w2g-notification-ok-btn' } } },
    }}
  />
);

/** Plays in a loop from the moment it shows. */
export type BannerAnimation = ComponentType<{ width: number; height: number }>;

interface PwtBannerViewProps {
  title: string;
  message: string;
  /**
   * Undefined when the route base or the promotion's id is missing; the banner then has no details
   * button.
   */
  promoPath?: string;
  showConfirmExit: boolean;
  onDismiss: () => void;
  Animation: BannerAnimation;
}

/**
 * One helper fits all four topics because they share the empty schema. The returned handler drops
 * the press event and emits an empty payload.
 */
const say = (topic: typeof w2gDismissedEvent) => () => messageBus.emit(topic, {});

/**
 * The game below goes on, so nothing may take its touches. On a phone a layer is a window that would;
 * there the banner waits under an open sheet.
 */
const AboveSheets = ({ children }: { children: ReactNode }) =>
  Platform.OS === 'web' ? (
    <Layer active={false} zIndex={LAYER_Z_INDEX.notice}>
      {children}
    </Layer>
  ) : (
    children
  );

/**
 * The same card shows the promotion or the question about leaving the game, as `showConfirmExit`
 * says. Its close button dismisses the whole notice in both cases, whereas "Keep Playing" only
 * takes back the question. The outer view spans the width but lets touches through; the card alone
 * takes them.
 */
function PwtBannerView({ title, message, promoPath, showConfirmExit, onDismiss, Animation }: PwtBannerViewProps) {
  // Reading the context directly allows for a missing provider, where `useSafeAreaInsets` would
  // throw. An inset of 47 puts the banner at 59, no provider at 12.
  const top = use(SafeAreaInsetsContext)?.top ?? 0;
  return (
    <AboveSheets>
      <View
        role="alert"
        accessibilityLiveRegion="polite"
        testID="pwt-banner"
        pointerEvents="box-none"
        className="absolute inset-x-0 items-center px-md"
        style={{ top: top + 12, zIndex: 10_000 }}
      >
        <View
          pointerEvents="auto"
          className="w-full max-w-[480px] gap-sm rounded-md border border-border-subtle bg-bg-layer-one p-md shadow-lg"
        >
          <View className="flex-row items-center gap-sm">
            <Animation width={48} height={48} />
            <View className="flex-1 gap-2xs">
              <Heading size="md-bold">{showConfirmExit ? 'Leave Your Game?' : title}</Heading>
              <Body size="sm" color="fg-moderate">
                {showConfirmExit ? 'Your promotion opens once the game is closed.' : message}
              </Body>
            </View>
            <Pressable role="button" accessibilityLabel="Close" hitSlop={12} className="self-start" onPress={onDismiss}>
              <Icon name="icon_ui_close" size="sm" color="fg-moderate" />
            </Pressable>
          </View>
          {showConfirmExit ? (
            <View className="flex-row justify-end gap-xs">
              <Button size="sm" type="minimal" text="Keep Playing" onPress={say(pwtConfirmExitDismissedEvent)} />
              <Button size="sm" text="Leave Game" onPress={say(pwtConfirmExitConfirmedEvent)} />
            </View>
          ) : (
            !!promoPath && (
              <View className="flex-row justify-end">
                <Button size="sm" text="View Details" onPress={say(pwtViewDetailsRequestedEvent)} />
              </View>
            )
          )}
        </View>
      </View>
    </AboveSheets>
  );
}

/**
 * Call it once per store, outside rendering: each call makes a new component type, which React
 * would mount afresh.
 */
export const createW2GView = (store: W2GStore) =>
  function W2GView({ Animation }: { Animation: BannerAnimation }) {
    const { isDisplaying, title, message, notificationType, showConfirmExit } = store.useNotice();
    const promoPath = store.usePromoPath();
    // `reset` is returned as the cleanup, so it runs on unmount and not on mount. The hooks stay
    // above the early return, since their order must not change between renders.
    useEffect(() => store.reset, []);
    if (!isDisplaying) return null;
    // Only said: the machine is what hides it.
    const onDismiss = say(w2gDismissedEvent);
    if (notificationType === 'w2g') return <W2GOverlayView title={title} message={message} onDismiss={onDismiss} />;
    return <PwtBannerView {...{ title, message, promoPath, showConfirmExit, onDismiss, Animation }} />;
  };
