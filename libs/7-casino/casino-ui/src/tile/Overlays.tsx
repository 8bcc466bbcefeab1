/*
 * Draws what lies over a game tile: one badge at the top, a footer for video tiles, and a separate
 * free spins mark. The tile's mode steers both the badge and the footer, and a live dealer tile
 * brings its own content for each. Neither keeps state of its own, but the footer follows the
 * cooling-off value and drops its play button while that holds.
 */
import { isCoolingOff$ } from '@varantis/cashier/open';
import { vuiForceDarkTheme } from '@varantis/core-buildtime-config';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { GradientText } from '@varantis/ui/GradientText';
import { type ThemeKey, VUITheme } from '@varantis/ui/theme';
import { Body, Heading } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { GRADIENT_VERTICAL, VOG_GOLD_FILL, VOG_GOLD_FILL_LOCATIONS, VOG_HIGHLIGHT_FIVE } from '../brand/colors';
import { GameTileBadge } from './GameTileBadge';
import { HeartIcon } from './HeartIcon';
import { type CasinoTileProps, ModeType } from './types';

/**
 * With `box-none` the socket itself takes no touches, so a press beside the badge's content
 * reaches the tile below. `position` doubles as the name of the style's edge.
 */
const BadgeSocket = ({ position, children }: { position: 'left' | 'right'; children?: ReactNode }) => (
  <View
    testID="badge-slot"
    pointerEvents="box-none"
    style={{ position: 'absolute', top: 6, zIndex: 10, [position]: 6 }}
  >
    {children}
  </View>
);

type OverlaysProps = Pick<
  CasinoTileProps,
  'mode' | 'badge' | 'size' | 'BadgeOverride' | 'badgeOverrideGameId' | 'skipBadges'
> & { isVideo?: boolean };

/** The one badge of a tile, in its corner. A feature may wrap it, or put its own there. */
export function Overlays(props: OverlaysProps) {
  const { mode, badge, size, BadgeOverride, badgeOverrideGameId, skipBadges, isVideo } = props;
  // Comes before everything else, so it silences an override too.
  if (skipBadges) return null;
  // An override counts only together with its game id. With one of the two missing, the badge is
  // shown bare.
  const isWrapped = Boolean(BadgeOverride && badgeOverrideGameId);
  const wrap = (content?: ReactNode) =>
    BadgeOverride && badgeOverrideGameId ? (
      <BadgeOverride gameId={badgeOverrideGameId}>{content}</BadgeOverride>
    ) : (
      content
    );

  // From here the first match wins. A tile with both a `badge` and a live dealer mode shows the
  // badge, and the mode's `bet` is left out.
  if (badge) return <BadgeSocket position="right">{wrap(badge)}</BadgeSocket>;
  if (mode?.type === ModeType.EXCLUSIVE) {
    return (
      <BadgeSocket position="left">
        {wrap(
          <View testID="exclusive-badge">
            <GameTileBadge type="exclusive" text={mode.text} positionRelative variant={size} />
          </View>,
        )}
      </BadgeSocket>
    );
  }
  // Spans the whole width instead of sitting in a corner, so it does without the socket.
  if (mode?.type === ModeType.LIVE_DEALER) {
    return (
      <View testID="live-dealer-badge" className="absolute inset-x-0 top-0 z-10 p-[6px]" pointerEvents="box-none">
        {wrap(mode.bet)}
      </View>
    );
  }
  // A ribbon without text, or on a video, falls through to the last line, where an override still
  // gets its turn.
  if (mode?.type === ModeType.RIBBON && mode.text && !isVideo) {
    return (
      <BadgeSocket position="right">
        {wrap(
          <View testID="ribbon-badge">
            <GameTileBadge type="custom" text={mode.text} customColor={mode.colour} positionRelative variant={size} />
          </View>,
        )}
      </BadgeSocket>
    );
  }
  // The override is rendered without children here, so it can put up a badge where the tile has
  // none.
  return isWrapped ? <BadgeSocket position="right">{wrap()}</BadgeSocket> : null;
}

/**
 * One colour for each of the footer's three gradient stops: clear at the top, 0.6 black at 40
 * percent of the height, 0.85 at the bottom.
 */
const SHADE = ['transparent', 'rgba(0, 0, 0, 0.6)', 'rgba(0, 0, 0, 0.85)'] as const;

type FooterProps = Pick<
  CasinoTileProps,
  'mode' | 'title' | 'favorite' | 'onFavoritePress' | 'footerContent' | 'onPress'
>;

/** Names a game whose tile shows a video, and starts it. */
export function VideoTileFooter({ mode, title, favorite, onFavoritePress, footerContent, onPress }: FooterProps) {
  // Read before the early returns, because React needs the same hooks in the same order on each
  // render.
  const isCoolingOff = useValue(isCoolingOff$);
  // Stands in for the whole footer: no shade, title, heart or play button is added.
  if (mode?.type === ModeType.LIVE_DEALER) return footerContent;
  // Without a title the heart and the play button go as well.
  if (!title) return null;
  return (
    <LinearGradient
      colors={SHADE}
      locations={[0, 0.4, 1]}
      style={{
        position: 'absolute',
        bottom: 0,
        left: 0,
        right: 0,
        zIndex: 10,
        borderBottomLeftRadius: 14,
        borderBottomRightRadius: 14,
      }}
    >
      <View className="flex-row items-center justify-between p-sm">
        <Body size="sm-bold" color="fg-global-white" numberOfLines={1} className="shrink">
          {title}
        </Body>
        <View className="ml-[8px] shrink-0 flex-row items-center gap-md">
          {favorite && onFavoritePress && <HeartIcon state={favorite} onPress={onFavoritePress} />}
          {!isCoolingOff && (
            // It stands on the video's dark shade in every theme.
            <VUITheme theme={vuiForceDarkTheme as ThemeKey}>
              {/* A light video would shine through the shade. */}
              <View className="rounded-full bg-fg-global-black/60">
                <Button
                  type="secondary"
                  size="xs"
                  text="Play Now"
                  onPress={(event) => {
                    // Keeps the press from also reaching a pressable around the footer, which
                    // could start the game twice. The optional calls allow for a press that brings
                    // no event, or one without this method.
                    event?.stopPropagation?.();
                    onPress();
                  }}
                />
              </View>
            </VUITheme>
          )}
        </View>
      </View>
    </LinearGradient>
  );
}

/** Says that the player holds free spins for this game. */
export const FreespinBadge = ({ testID = 'freespin-badge' }: { testID?: string }) => (
  <LinearGradient
    colors={VOG_GOLD_FILL}
    locations={VOG_GOLD_FILL_LOCATIONS}
    {...GRADIENT_VERTICAL}
    style={{ borderRadius: 14, padding: 1, zIndex: 10, flexShrink: 0 }}
  >
    <View
      accessible
      role="img"
      accessibilityLabel="Free spins available"
      testID={testID}
      className="h-[14px] flex-row items-center px-[6px]"
      style={{ borderRadius: 13, backgroundColor: VOG_HIGHLIGHT_FIVE[0] }}
    >
      <GradientText colors={[...VOG_GOLD_FILL]} angle={180}>
        <Heading size="xs-bold">Spins</Heading>
      </GradientText>
    </View>
  </LinearGradient>
);
