/*
 * Draws a card in layers: a picture or a video, a press area over the whole of it, then badges,
 * footer and heart, which come later in the tree so that they lie above the press and get their
 * own touches. The background's type decides between the two arrangements. CasinoGameTile is the
 * memoized form for lists: it binds the game's id to the callbacks, so a caller can pass the same
 * functions to all its tiles.
 */
import { fetchedOnUse } from '@varantis/platform';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type GlowConfig, GlowWrapper, TILE_BORDER_RADIUS } from '../brand/glow';
import { CasinoTileImage } from './CasinoTileImage';
import { HeartIcon } from './HeartIcon';
import { Overlays, VideoTileFooter } from './Overlays';
import type { CasinoGameTileProps, CasinoTileProps } from './types';

/**
 * The import sits inside a function, so the video module isn't loaded along with this one.
 */
const TileVideo = fetchedOnUse(async () => (await import('./TileVideo')).TileVideo);

/**
 * No colours means no config, while an empty list still gives one, since an empty array is truthy.
 * It counts only when the tile has no `glowConfig` of its own.
 */
const glowOf = (colors?: readonly string[]): GlowConfig | undefined =>
  colors && { colors, borderWidth: 1, borderRadius: 15, glow: false, glowRadius: 0, glowOpacity: 0 };

/** In place of a picture that could not be loaded, a player still reads which game it is. */
const NamePlate = ({ title }: { title?: string }) => (
  <View className="flex-1 items-center justify-center gap-xs p-sm">
    <Icon name="icon_ui_casino" size="lg" color="fg-moderate" />
    {!!title && (
      <Body size="sm-bold" numberOfLines={2} className="text-center">
        {title}
      </Body>
    )}
  </View>
);

/**
 * A game's or a promotion's card. The press lies under the heart and "Play Now" and beside them in the
 * tree: a button that holds buttons can't be reached with a keyboard.
 */
export function CasinoTile(props: CasinoTileProps) {
  const { background, title, aspectRatio = 1.5, favorite, onFavoritePress, onPress } = props;
  // A list hands the tile of one game on to another.
  const [failedUrl, setFailedUrl] = useState<string>();
  // Setting state while rendering makes React start over before anything is drawn, so the last
  // game's name doesn't flash up. The condition is false after the reset, which ends the
  // repetition. If a fails and b follows, the failure is cleared, and a gets a new try when it
  // returns.
  if (failedUrl !== undefined && failedUrl !== background.url) setFailedUrl(undefined);
  const isVideo = background.type === 'video';
  // The keys drop state that belongs to one game: the video's follows its address, the heart's and
  // the video footer's follow the id. CasinoTileImage needs no key, as it starts afresh by itself.
  // It reports an error only when it has no fallback left to try; an empty address shows the name
  // plate without waiting for one.
  return (
    <View testID={props.testId} style={{ width: '100%', aspectRatio }}>
      <GlowWrapper config={props.glowConfig ?? glowOf(props.glowColors)}>
        <View style={{ flex: 1 }}>
          {isVideo ? (
            <View className="flex-1 overflow-hidden bg-fg-primary-minimal" style={{ borderRadius: TILE_BORDER_RADIUS }}>
              <TileVideo key={background.url} url={background.url} paused={props.paused} muted={props.muted} />
            </View>
          ) : (
            <CasinoTileImage
              url={background.url}
              fallbackUrl={background.fallbackUrl}
              onError={() => setFailedUrl(background.url)}
            >
              {(failedUrl !== undefined || !background.url) && <NamePlate title={title} />}
            </CasinoTileImage>
          )}
          <Pressable
            role="button"
            accessibilityLabel={title ?? 'Game'}
            onPress={onPress}
            className="active:bg-fg-global-black/20"
            style={[StyleSheet.absoluteFill, { borderRadius: TILE_BORDER_RADIUS }]}
          />
          <Overlays
            mode={props.mode}
            isVideo={isVideo}
            badge={props.badge}
            size={props.size}
            BadgeOverride={props.BadgeOverride}
            badgeOverrideGameId={props.badgeOverrideGameId}
            skipBadges={props.skipBadges}
          />
          {isVideo ? (
            <VideoTileFooter
              key={props.id}
              mode={props.mode}
              title={title}
              favorite={favorite}
              onFavoritePress={onFavoritePress}
              footerContent={props.footerContent}
              onPress={onPress}
            />
          ) : (
            <>
              {props.footerContent}
              {favorite && onFavoritePress && (
                <View className="absolute bottom-[10px] right-[10px] z-10">
                  <HeartIcon key={props.id} state={favorite} onPress={onFavoritePress} />
                </View>
              )}
            </>
          )}
        </View>
      </GlowWrapper>
    </View>
  );
}

/** One game of the lobby. */
export const CasinoGameTile = memo(({ id, onPress, onFavoritePress, ...rest }: CasinoGameTileProps) => (
  <CasinoTile
    id={id}
    {...rest}
    badgeOverrideGameId={rest.badgeOverrideGameId ?? id}
    onPress={() => onPress(id)}
    onFavoritePress={onFavoritePress && (() => onFavoritePress(id))}
  />
));
// memo gets an arrow function without a name, so the one that React's tools show is set by hand.
CasinoGameTile.displayName = 'CasinoGameTile';
