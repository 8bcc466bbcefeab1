import { Image, type ImageLoadEventData } from 'expo-image';
import { useIsFocused } from 'expo-router';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TILE_BORDER_RADIUS } from '../brand/glow';
import { reportHeavyTileImage } from './heavyPictures';
import { CONTENTSTACK_WEBP_ACCEPT, isContentstackAnimatable, toContentstackWebpDelivery } from './pictures';

interface CasinoTileImageProps {
  url: string;
  /** Tried once when the first can't be loaded. */
  fallbackUrl?: string;
  onError?: () => void;
  /** Drawn over the picture. */
  children?: ReactNode;
}

/** Whether the screen around the tile is the one in front: others keep their animations still. */
export const useTileImageFocus = (): boolean => useIsFocused();

const atFirst = (url: string) => ({
  url,
  address: toContentstackWebpDelivery(url),
  hasFallenBack: false,
  isAnimated: false,
});

/** A tile's picture. A new address starts afresh, without the last one's fallback. */
export function CasinoTileImage({ url, fallbackUrl, onError, children }: CasinoTileImageProps) {
  const [shown, setShown] = useState(() => atFirst(url));
  // In place of a key: a list that scrolls hands its tiles on, and to mount each anew takes longer.
  if (shown.url !== url) setShown(atFirst(url));
  const { address, isAnimated } = shown;
  const picture = useRef<Image>(null);
  const isFocused = useTileImageFocus();

  useEffect(() => {
    if (!isAnimated) return;
    const move = isFocused ? picture.current?.startAnimating() : picture.current?.stopAnimating();
    // A browser can't stop a picture.
    Promise.resolve(move).catch(() => {});
  }, [isFocused, isAnimated]);

  function handleLoad({ source, cacheType }: ImageLoadEventData) {
    const { width, height, mediaType } = source;
    const moves = source.isAnimated ?? false;
    setShown((last) => (last.isAnimated === moves ? last : { ...last, isAnimated: moves }));
    reportHeavyTileImage({ url: source.url, width, height, mediaType, cacheType, isAnimated: moves });
  }

  function handleError() {
    const next = fallbackUrl && toContentstackWebpDelivery(fallbackUrl);
    if (!next || shown.hasFallenBack || next === address) return onError?.();
    setShown({ ...shown, address: next, hasFallenBack: true });
  }

  const headers = isContentstackAnimatable(address) ? { Accept: CONTENTSTACK_WEBP_ACCEPT } : undefined;
  return (
    <View className="flex-1 overflow-hidden bg-fg-primary-minimal" style={{ borderRadius: TILE_BORDER_RADIUS }}>
      <Image
        ref={picture}
        source={{ uri: address, headers }}
        contentFit="cover"
        cachePolicy="memory-disk"
        recyclingKey={address}
        autoplay={isFocused}
        onLoad={handleLoad}
        onError={handleError}
        style={StyleSheet.absoluteFill}
        accessible={false}
        accessibilityLabel=""
      />
      {children}
    </View>
  );
}
