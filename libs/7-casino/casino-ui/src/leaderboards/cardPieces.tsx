/*
 * Draws the parts that a leaderboard card is put together from: the shell with its picture and
 * banner, and the pills and tier button that stand in it. The shell lays one press surface over
 * the whole card and the strip of buttons above that surface, so a press reaches a button first
 * and falls to the card everywhere else. Pieces that only show something let touches through,
 * which keeps this split intact.
 */
import { GradientBorder } from '@varantis/ui/GradientBorder';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body, Heading } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, View, type ViewStyle } from 'react-native';

import {
  GRADIENT_HORIZONTAL,
  GRADIENT_VERTICAL,
  VOG_CARD_TOP_BORDER,
  VOG_CARD_TOP_BORDER_LOCATIONS,
  VOG_GOLD_BORDER,
  VOG_GOLD_FILL,
  VOG_GOLD_FILL_LOCATIONS,
  VOG_HIGHLIGHT_FIVE,
} from '../brand/colors';
import { getTierLabel, TIER } from './boards';
import { BoardPicture } from './CardBackground';

export const CARD_MAX_WIDTH = 300;
/**
 * Rounds both the card and its picture, and is also how far the footer is pushed up under the
 * picture. The three have to agree, or a gap would show at the picture's lower corners.
 */
const RADIUS = 14;
/**
 * Used twice: as the height of the button strip, and as the room the banner leaves free above the
 * lower edge. Were they to differ, the banner could run under the buttons.
 */
const STRIP_HEIGHT = 45;
/**
 * Includes the 14 that lie hidden behind the picture, so 60 are seen. With the picture's 106 the
 * card comes to 166.
 */
const FOOTER_HEIGHT = 74;
const PICTURE_HEIGHT_OVER_FOOTER = 106;
const PILL_HEIGHT = 24;

/** Cards are never scaled. The frame's width is there for whoever draws one at another size. */
function useCardScale() {
  const [, setWidth] = useState(0);
  return {
    scale: 1,
    // Rounded, so a layout that differs by a fraction of a point stores the same number and asks
    // for no new drawing.
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setWidth(Math.round(nativeEvent.layout.width)),
  };
}

interface CardShellProps {
  onPress: () => void;
  /**
   * The press surface has no children, so this is the only name a screen reader can give it.
   */
  accessibilityLabel: string;
  /**
   * Laid over the picture with touches turned off: nothing inside it can be pressed.
   */
  banner: ReactNode;
  /** Along the lower edge of the picture. */
  buttons: ReactNode;
  /**
   * Null, undefined and an empty string alike bring the thin gradient line along the top edge.
   */
  tileImageUrl?: string | null;
  /** In place of the buttons, under a lower picture. */
  footer?: ReactNode;
}

/** A picture card. A press anywhere but on its buttons opens the board. */
export function UnifiedCardShell(props: CardShellProps) {
  const { onPress, accessibilityLabel, banner, buttons, tileImageUrl, footer } = props;
  const { scale, onLayout } = useCardScale();
  // Without a footer the height follows the width, so a card 300 wide has a picture 150 high. With
  // one the height is fixed.
  const picture: ViewStyle = footer ? { height: PICTURE_HEIGHT_OVER_FOOTER } : { aspectRatio: 2 };
  // The z-indexes carry the behaviour: picture 10, press surface 20, buttons 30. The picture also
  // has to lie above the footer, whose top is tucked beneath its rounded corners. The strip is
  // `box-none`, so presses between its buttons still reach the surface below.
  return (
    <View className="w-full items-center" onLayout={onLayout} testID="leaderboard-card">
      <View
        className="w-full overflow-hidden"
        style={{ maxWidth: CARD_MAX_WIDTH, borderRadius: RADIUS, transform: scale === 1 ? undefined : [{ scale }] }}
      >
        <View className="z-10 overflow-hidden" style={[picture, { borderRadius: RADIUS }]}>
          <BoardPicture uri={tileImageUrl} />
          {!tileImageUrl && (
            <LinearGradient
              colors={VOG_CARD_TOP_BORDER}
              locations={VOG_CARD_TOP_BORDER_LOCATIONS}
              {...GRADIENT_HORIZONTAL}
              style={{ position: 'absolute', top: 0, left: 0, right: 0, height: 1 }}
            />
          )}
          <View pointerEvents="none" className="absolute inset-x-0 top-0" style={{ bottom: footer ? 0 : STRIP_HEIGHT }}>
            {banner}
          </View>
        </View>
        {footer && (
          <View
            pointerEvents="none"
            style={{ height: FOOTER_HEIGHT, marginTop: -RADIUS, paddingTop: RADIUS, backgroundColor: '#0C141A' }}
          >
            {footer}
          </View>
        )}
        {/* Beside the buttons, not around them: one button can't hold another. */}
        <Pressable
          role="button"
          accessibilityLabel={accessibilityLabel}
          onPress={onPress}
          className="absolute inset-0 z-20 active:bg-neutrals-black/20"
        />
        {!footer && (
          <View
            pointerEvents="box-none"
            className="absolute inset-x-0 bottom-0 z-30 justify-center"
            style={{ height: STRIP_HEIGHT, backgroundColor: 'rgba(0, 0, 0, 0.4)' }}
          >
            {buttons}
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * A margin that may give way, which padding could not: it shrinks from 12 when the two buttons
 * need the room.
 */
const Inset = () => <View style={{ width: 12, flexShrink: 1 }} />;

/**
 * Keeps the buttons at the two ends with at least 8 between them. In a row 300 wide, two buttons
 * of 120 leave 36 for the gap; two of 140 leave the gap its 8 and squeeze each inset to 6.
 */
export const ButtonRow = ({ left, right }: { left: ReactNode; right: ReactNode }) => (
  <View pointerEvents="box-none" className="w-full flex-row items-center">
    <Inset />
    {left}
    <View pointerEvents="none" style={{ minWidth: 8, flexGrow: 1 }} />
    {right}
    <Inset />
  </View>
);

/**
 * Shared by both pills, so that they line up in one row. The radius is far more than half the
 * height, which makes the ends fully round.
 */
const PILL: ViewStyle = {
  height: PILL_HEIGHT,
  borderRadius: 100,
  paddingHorizontal: 24,
  alignItems: 'center',
  justifyContent: 'center',
};

interface GoldPillProps {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  /**
   * Sets the opacity to 0.6 and `aria-busy`, no more. Whether a press counts is left to
   * `disabled`.
   */
  busy?: boolean;
  /**
   * Falls back to the label. Worth giving where several cards show the same word, since the label
   * alone doesn't tell which board is meant.
   */
  accessibilityLabel?: string;
  testID?: string;
}

/**
 * The hit slop adds 10 on each side, so a pill 24 high answers to touches over a height of 44.
 */
export const GoldPill = (props: GoldPillProps) => (
  <Pressable
    role="button"
    accessibilityLabel={props.accessibilityLabel ?? props.label}
    disabled={props.disabled}
    aria-disabled={props.disabled ?? false}
    aria-busy={props.busy ?? false}
    // Lower than a finger is wide.
    hitSlop={10}
    onPress={props.onPress}
    testID={props.testID}
    className="active:opacity-80"
    style={props.busy && { opacity: 0.6 }}
  >
    <LinearGradient
      colors={VOG_GOLD_FILL}
      locations={VOG_GOLD_FILL_LOCATIONS}
      {...GRADIENT_VERTICAL}
      style={[PILL, { borderWidth: 1, borderColor: VOG_GOLD_BORDER }]}
    >
      <Body size="sm-bold" color="fg-global-black" numberOfLines={1}>
        {props.label}
      </Body>
    </LinearGradient>
  </Pressable>
);

/** Names what a press on the card does, and leaves the press to it. */
export const DarkPill = ({ label }: { label: string }) => (
  <View pointerEvents="none">
    <GradientBorder
      colors={VOG_HIGHLIGHT_FIVE}
      direction="vertical"
      borderWidth={1}
      borderRadius={PILL_HEIGHT / 2}
      contentBackground="#000000"
    >
      <View style={[PILL, { height: PILL_HEIGHT - 2 }]}>
        <Body size="sm" color="fg-global-white" numberOfLines={1}>
          {label}
        </Body>
      </View>
    </GradientBorder>
  </View>
);

/** The tier that a board takes. Whoever draws it makes it pressable. */
export const TierButton = ({ targetTier }: { targetTier?: string | null }) => (
  <GradientBorder
    colors={VOG_HIGHLIGHT_FIVE}
    borderWidth={1}
    borderRadius={8}
    contentBackground="rgba(12, 20, 26, 0.92)"
    fluid
  >
    <View className="w-full flex-row items-center justify-center gap-2xs px-sm" style={{ height: 30 }}>
      {targetTier === TIER.ZENITH_CREST ? (
        <View
          role="img"
          aria-label="Zenith Crest"
          className="items-center justify-center overflow-hidden"
          style={{ height: 23, aspectRatio: 3.4 }}
        >
          <Icon name="brand_vrn_rewards_zenith_crest_color" size={78} decorative />
        </View>
      ) : (
        <Heading size="sm" color="fg-global-white">
          {getTierLabel(targetTier)}
        </Heading>
      )}
      <Heading size="sm" color="fg-global-white">
        Tier Required
      </Heading>
    </View>
  </GradientBorder>
);
