/*
 * Holds the parts that the backs of promotion tiles are put together from: the card's frame, its
 * header, buttons, progress bar, figures and rows of games. They keep no state; whatever they show
 * comes in as props, and presses go out through callbacks. Sizes and colours come from the shared
 * measures, so that parts fit the fixed card. Test ids are passed down and extended by the inner
 * pieces, which means that a changed default also changes the ids derived from it.
 */
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { TileGround } from './drawings';
import {
  CARD_HEIGHT,
  CARD_PADDING,
  CARD_WIDTH,
  CHIP_BACKGROUND,
  CHIP_BORDER_COLOR,
  CHIP_BORDER_RADIUS,
  CHIP_HEIGHT,
  CHIP_WIDTH,
  CORNER_RADIUS,
  GAME_TILE_BORDER_COLOR,
  GAME_TILE_BORDER_RADIUS,
  GAME_TILE_HEIGHT,
  GAME_TILE_WIDTH,
  HEADER_EXPIRY_GAP,
  PLAY_BUTTON_WIDTH,
  POSITIVE_ON_DARK,
  TURN_BUTTON_SPACE,
} from './measures';
import { GoldPill, GoldTrack, PillButton, type PillButtonProps } from './pills';

/**
 * The children are spread from top to bottom by justify-between, so their number and order decide
 * where each one lands.
 */
interface CasinoPromoTileRevampedBackProps {
  testId?: string;
  children?: ReactNode;
}

/**
 * Two layers: the ground comes first, so that it lies beneath, and is clipped to the rounded
 * corners in a box of its own. The content layer isn't clipped. Both use the same radius and
 * should change together.
 */
export const CasinoPromoTileRevampedBack = ({
  testId = 'casino-promo-tile-revamped-back',
  children,
}: CasinoPromoTileRevampedBackProps) => (
  <View testID={testId} style={{ width: CARD_WIDTH, height: CARD_HEIGHT }}>
    <View style={[StyleSheet.absoluteFill, { borderRadius: CORNER_RADIUS, overflow: 'hidden' }]}>
      <TileGround />
    </View>
    <View className="flex-1 justify-between" style={{ padding: CARD_PADDING, borderRadius: CORNER_RADIUS }}>
      {children}
    </View>
  </View>
);

/**
 * Without a date neither the text nor the divider is drawn. The divider is hidden from screen
 * readers, which would otherwise read out a stray bar. expiresAt is printed as given, so it must
 * already be formatted.
 */
const Expiry = ({ testId, expiresAt }: { testId: string; expiresAt?: string }) =>
  expiresAt ? (
    <>
      <Body size="xs" color="fg-global-white" style={{ opacity: 0.5 }} aria-hidden>
        |
      </Body>
      <Body size="xs" color={POSITIVE_ON_DARK} numberOfLines={1} testID={`${testId}-expiry`}>
        {`Expires ${expiresAt}`}
      </Body>
    </>
  ) : null;

interface CardHeaderProps {
  testId?: string;
  bannerHeader?: string;
  expiresAt?: string;
}

/**
 * The right margin keeps a long header or date from running under the button that turns the tile,
 * which lies over this corner. The header may shrink and is cut to one line, leaving room for the
 * date.
 */
export const CardHeader = ({ testId = 'card-header', bannerHeader, expiresAt }: CardHeaderProps) => (
  <View
    testID={testId}
    className="flex-row items-center gap-xs"
    style={{ marginBottom: HEADER_EXPIRY_GAP, marginRight: TURN_BUTTON_SPACE }}
  >
    <Body size="xs-bold" color="fg-global-white" numberOfLines={1} className="shrink">
      {bannerHeader}
    </Body>
    <Expiry testId={testId} expiresAt={expiresAt} />
  </View>
);

interface CtaItem extends Omit<PillButtonProps, 'kind' | 'testID'> {
  /**
   * Decides the side on which the button stands and is passed to the button as its kind.
   */
  type: PillButtonProps['kind'];
}

/** The quieter ones at the left end, the golden ones at the right. */
export function CtaButtonGroup({ testId = 'cta-button-group', ctas }: { testId?: string; ctas: readonly CtaItem[] }) {
  // Below, both groups are drawn even if one is empty: the empty box on the left is what holds a
  // lone golden button at the right end. Within a group the order of ctas is kept, and the index
  // counts per group, so the first golden button is "cta-button-group-primary-0" whatever precedes
  // it. Texts serve as keys and must differ within a group.
  if (ctas.length === 0) return null;
  return (
    <View testID={testId} className="flex-row items-center justify-between">
      {(['tertiary', 'primary'] as const).map((kind) => (
        <View key={kind} className="flex-row gap-xs">
          {ctas
            .filter(({ type }) => type === kind)
            .map(({ type: _type, ...cta }, index) => (
              <PillButton key={cta.text} {...cta} kind={kind} testID={`${testId}-${kind}-${index}`} />
            ))}
        </View>
      ))}
    </View>
  );
}

interface GoldProgressBarProps {
  testId?: string;
  progressText: string;
  progressPercent: number;
  /**
   * Shown in the stacked form only; with isInline it is ignored.
   */
  expiresAt?: string;
  isInline?: boolean;
  /** For other grounds than a tile's, which is dark in any theme. */
  textColor?: string;
}

/**
 * One bar in two arrangements: inline puts the text beside the track for a tile with little
 * height, otherwise text and expiry stand above it.
 */
export function GoldProgressBar(props: GoldProgressBarProps) {
  const { testId = 'progress-bar', progressText, progressPercent, isInline = false } = props;
  const text = (
    <Body size="xs" color={props.textColor ?? 'fg-global-white'} testID={`${testId}-text`}>
      {progressText}
    </Body>
  );
  // Text and track are built before the branch, so both arrangements share the same pieces and
  // test ids, such as "progress-bar-track".
  const track = <GoldTrack percent={progressPercent} testID={`${testId}-track`} />;
  // The header of a tile already names the expiry, which is why the inline form can do without it.
  if (isInline) {
    return (
      <View testID={testId} className="flex-row items-center gap-xs">
        {text}
        {track}
      </View>
    );
  }
  return (
    <View testID={testId} className="pb-xs">
      <View className="flex-row gap-xs" style={{ marginBottom: 6 }}>
        {text}
        <Expiry testId={testId} expiresAt={props.expiresAt} />
      </View>
      {track}
    </View>
  );
}

/** What a promotion asks for, in figures: "5x" of "Wagering". */
export const WageringChips = ({ chips }: { chips: readonly { value: string; label: string }[] }) => (
  <View className="flex-row gap-xs">
    {chips.map(({ value, label }) => (
      <View
        key={label}
        className="items-center justify-center"
        style={{
          width: CHIP_WIDTH,
          height: CHIP_HEIGHT,
          borderRadius: CHIP_BORDER_RADIUS,
          borderWidth: 1,
          borderColor: CHIP_BORDER_COLOR,
          backgroundColor: CHIP_BACKGROUND,
        }}
      >
        <Body size="md-bold" color="fg-global-white" numberOfLines={1}>
          {value}
        </Body>
        <Body size="xs" color="fg-global-white" numberOfLines={1}>
          {label}
        </Body>
      </View>
    ))}
  </View>
);

interface PlayButtonProps {
  testId?: string;
  onPress: () => void;
  label?: string;
  /**
   * Stands in for the visible label when read aloud, so that "Play" can name its game; left out,
   * the label itself is read.
   */
  accessibilityLabel?: string;
}

/**
 * The pressable carries role, name and test id, while the pill inside only draws. hitSlop adds 10
 * on each side to the area that can be pressed.
 */
export const PlayButton = (props: PlayButtonProps) => {
  const { testId = 'play-button', onPress, label = 'Play', accessibilityLabel } = props;
  return (
    <Pressable
      role="button"
      accessibilityLabel={accessibilityLabel ?? label}
      testID={testId}
      hitSlop={10}
      onPress={onPress}
      className="active:opacity-80"
    >
      <GoldPill text={label} width={PLAY_BUTTON_WIDTH} />
    </Pressable>
  );
};

interface GameItem {
  gameId: string;
  name: string;
  /**
   * Address of the picture. Null becomes undefined for the image source, and the grey background
   * then fills the frame.
   */
  tile?: string | null;
  /**
   * Without it the picture is still shown, but its pressable is disabled.
   */
  onPress?: () => void;
}

interface RecommendedGamesProps {
  testId?: string;
  title?: string;
  /**
   * Any number may be given; only the first three are drawn, so the order is the caller's ranking.
   * gameId is the key and must be unique.
   */
  games: readonly GameItem[];
  style?: ViewStyle;
}

/**
 * Three pictures with two gaps of 12 make up the longest row.
 */
const MOST_GAMES = 3;

export function RecommendedGames(props: RecommendedGamesProps) {
  // A given style replaces the default instead of adding to it, so passing an empty object is how
  // a caller gets rid of the top margin of 16.
  const { testId = 'recommended-games', title = 'Recommended Games', games, style = { marginTop: 16 } } = props;
  // Returning before the title keeps a heading from standing alone.
  if (games.length === 0) return null;
  return (
    <View testID={testId} style={style}>
      <Body size="xs" color="fg-global-white" numberOfLines={1} style={{ marginBottom: 8 }}>
        {title}
      </Body>
      <View className="flex-row" style={{ gap: 12 }}>
        {games.slice(0, MOST_GAMES).map(({ gameId, name, tile, onPress }) => (
          <Pressable
            key={gameId}
            role="button"
            accessibilityLabel={name}
            testID={`${testId}-game-${gameId}`}
            disabled={!onPress}
            onPress={onPress}
            className="active:opacity-80"
          >
            <Image
              source={{ uri: tile ?? undefined }}
              alt={name}
              contentFit="cover"
              style={{
                width: GAME_TILE_WIDTH,
                height: GAME_TILE_HEIGHT,
                borderRadius: GAME_TILE_BORDER_RADIUS,
                borderWidth: 1,
                borderColor: GAME_TILE_BORDER_COLOR,
                backgroundColor: '#D3D3D3',
              }}
            />
          </Pressable>
        ))}
      </View>
    </View>
  );
}

export interface GameTileRowProps {
  /**
   * Games come without handlers here; the row gives each its own, bound to its gameId.
   */
  recommendedGames: readonly Omit<GameItem, 'onPress'>[];
  title?: string | null;
  onGamePress: (gameId: string) => void;
}

/**
 * Adapts a list with one shared callback to RecommendedGames. A null title is turned into
 * undefined, because a default applies to undefined alone: null would leave the heading blank,
 * whereas undefined gives "Recommended Games". The empty style drops the default margin, since the
 * card spaces its children itself.
 */
export const GameTileRow = ({ recommendedGames, title, onGamePress }: GameTileRowProps) => (
  <RecommendedGames
    testId="game-tile-row"
    title={title ?? undefined}
    games={recommendedGames.map((game) => ({ ...game, onPress: () => onGamePress(game.gameId) }))}
    style={{}}
  />
);
