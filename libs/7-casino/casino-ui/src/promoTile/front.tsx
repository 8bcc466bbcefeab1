/*
 * Draws the front face of a promotion tile, and exports two bands, progress and activation, that
 * fit the action slot of that face. The outer component settles the size and the test id, wraps
 * the face in a Pressable when there is a press handler and in a plain View when there is none,
 * and hands its props on. The face paints from back to front: clipped background, top image, words
 * and controls, then shield and status badge. No state is kept here; what shows depends on the
 * props and, for the badge, on the theme.
 */
import { Pressable } from '@varantis/ui/Pressable';
import { useThemeVar } from '@varantis/ui/theme';
import { Body } from '@varantis/ui/Typography';
import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { GRADIENT_HORIZONTAL, VOG_BADGE_BACKGROUND, VOG_GOLD_BORDER } from '../brand/colors';
import { ShieldChecked, TileGround } from './drawings';
import {
  CARD_HEIGHT,
  CARD_PADDING,
  CARD_WIDTH,
  clampPercent,
  CORNER_RADIUS,
  CTA_HEIGHT,
  NEGATIVE_ON_DARK,
  PROTEST_STRIKE_FONT_FAMILY,
} from './measures';
import { GoldTrack, TertiaryCtaButton, TurnButton } from './pills';

/**
 * 'initial' is the one status without a badge; the others need an entry in BADGES.
 */
export type PromoTileStatus = 'initial' | 'optedIn' | 'inProgress' | 'completed' | 'cancelled' | 'expired';

/** What a finished promotion brought. The amount comes as text, such as "$12.50". */
export type PromoTileCompletedState = { status: 'with-reward'; rewardAmount: string } | { status: 'no-reward' };

/**
 * The Record type makes the compiler demand an entry for a status added to PromoTileStatus. An
 * entry without isOver gets the positive colour as its background, one with it gets
 * VOG_BADGE_BACKGROUND.
 */
const BADGES: Record<Exclude<PromoTileStatus, 'initial'>, { text: string; isOver?: boolean; color: string }> = {
  optedIn: { text: 'Opted in', color: 'fg-global-white' },
  inProgress: { text: 'In progress', color: 'fg-global-white' },
  completed: { text: 'Completed', isOver: true, color: 'fg-global-white' },
  cancelled: { text: 'Cancelled', isOver: true, color: NEGATIVE_ON_DARK },
  expired: { text: 'Expired', isOver: true, color: NEGATIVE_ON_DARK },
};
/**
 * Used when the theme has no value for the positive colour, so that the white words still have a
 * ground behind them.
 */
const POSITIVE = '#40B41C';

/**
 * The status type leaves out 'initial', so a caller has to rule that out before rendering this, as
 * Face does. The badge is placed absolutely and takes no room from the words.
 */
function StatusBadge({ testId, status }: { testId: string; status: keyof typeof BADGES }) {
  const positive = useThemeVar('--color-status-positive') ?? POSITIVE;
  const { text, isOver, color } = BADGES[status];
  return (
    <View
      testID={`${testId}-badge`}
      style={{
        position: 'absolute',
        top: 16,
        right: 16,
        paddingHorizontal: 8,
        paddingVertical: 2,
        borderRadius: 14,
        borderWidth: 1,
        borderColor: VOG_GOLD_BORDER,
        backgroundColor: isOver ? VOG_BADGE_BACKGROUND : positive,
      }}
    >
      <Body size="xs-bold" color={color} numberOfLines={1}>
        {text}
      </Body>
    </View>
  );
}

/**
 * Placed absolutely in the lower right corner, so it pushes nothing aside. Face renders it after
 * the row of controls, which puts it on top of whatever the action slot shows there.
 */
const ShieldIcon = ({ testId }: { testId: string }) => (
  <View testID={`${testId}-shield-icon`} style={{ position: 'absolute', right: 16, bottom: 8 }}>
    <ShieldChecked />
  </View>
);

/**
 * With no offset the shadow spreads evenly round the letters, which sets white words off from a
 * bright picture.
 */
const GLOW = { textShadowColor: '#000000', textShadowRadius: 7, textShadowOffset: { width: 0, height: 0 } };
/** Runs out of the tile at its right edge. */
const BAND: ViewStyle = {
  alignSelf: 'flex-end',
  marginRight: -CARD_PADDING,
  height: CTA_HEIGHT,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
  paddingHorizontal: 10,
  borderTopLeftRadius: 14,
  borderBottomLeftRadius: 14,
  backgroundColor: 'rgba(0, 0, 0, 0.65)',
};

/**
 * Rounds once and gives the same whole number to the words and the track, so the two can't
 * disagree: -10 becomes 0, 44.5 becomes 45, 250 becomes 100, and NaN counts as 0. Of the 167
 * points, 18 go to padding and 80 to the track, which leaves 69 for the words.
 */
export function ProgressBar({ testId, progress }: { testId: string; progress: number }) {
  const shown = Math.round(clampPercent(progress));
  return (
    <View testID={`${testId}-progress`} style={[BAND, { width: 167, paddingRight: 8 }]}>
      <Body size="xs" color="fg-global-white" style={GLOW}>
        {`Progress ${shown}%`}
      </Body>
      <GoldTrack percent={shown} width={80} />
    </View>
  );
}

/**
 * Shares BAND with the progress bar. As there is a single child, space-between sets the words at
 * the left end.
 */
export const LossbackActivation = ({ testId }: { testId: string }) => (
  <View testID={`${testId}-lossback-activation`} style={[BAND, { width: 190 }]}>
    <Body size="xs-bold" color="fg-global-white" style={GLOW}>
      Bonus Back Activated
    </Body>
  </View>
);

/**
 * The type has a rewardAmount only beside 'with-reward', so the check on status is what lets it be
 * read. The amount is printed as it comes.
 */
const Outcome = ({ state }: { state: PromoTileCompletedState }) => (
  <Body size="sm-bold" color="fg-global-white" style={GLOW}>
    {state.status === 'with-reward' ? `Bonus Back Awarded ${state.rewardAmount}` : 'No Bonus Back Awarded'}
  </Body>
);

export interface CasinoPromoTileRevampedFrontProps {
  /**
   * The parts append to it, as in '-badge' and '-turn', so two tiles on one screen need different
   * values to be told apart in tests.
   */
  testId?: string;
  bannerHeader?: string;
  /**
   * Also names the turn button for a screen reader. If it is empty the header serves, and after
   * that the word "promotion".
   */
  bannerTitle?: string;
  /**
   * The address of a picture. Empty or missing, it leaves the drawn ground in sight.
   */
  bannerBackground?: string;
  /**
   * Missing counts as 'initial'.
   */
  status?: PromoTileStatus;
  /** What there is to do, or how far it is done. */
  primaryActionSlot?: ReactNode;
  /** The slot takes all the room that is left beside the other controls. */
  primaryActionFullWidth?: boolean;
  /**
   * Decides alone whether the button is there. Without onMoreInfoPress it still shows, and a press
   * does nothing.
   */
  moreInfoVisible?: boolean;
  onMoreInfoPress?: () => void;
  /**
   * When this is missing or empty, the button's own text is read out.
   */
  moreInfoAccessibilityLabel?: string;
  showShieldIcon?: boolean;
  /**
   * Independent of status: 'completed' sets the badge, while the line about the outcome needs this
   * value.
   */
  completedState?: PromoTileCompletedState;
  /** Lies on the background, under the words and badges. */
  topImage?: ReactNode;
  /** Makes the whole face pressable, with a button that does the same. */
  onPress?: () => void;
}

/**
 * Only the background layer is clipped to the rounded corners. The top image lies outside that
 * layer, so it isn't cut off here.
 */
function Face(props: CasinoPromoTileRevampedFrontProps & { testId: string }) {
  const { testId, bannerHeader, bannerTitle, bannerBackground, status = 'initial', onPress } = props;
  return (
    <>
      <View style={[StyleSheet.absoluteFill, { borderRadius: CORNER_RADIUS, overflow: 'hidden' }]}>
        <TileGround />
        {Boolean(bannerBackground) && (
          <Image source={{ uri: bannerBackground }} alt="" contentFit="cover" style={StyleSheet.absoluteFill} />
        )}
        {/* So that the words can be read on any picture. */}
        <LinearGradient
          colors={['rgba(0, 0, 0, 0.55)', 'rgba(0, 0, 0, 0)']}
          {...GRADIENT_HORIZONTAL}
          style={StyleSheet.absoluteFill}
        />
      </View>
      {props.topImage}
      <View className="flex-1 justify-between" style={{ paddingVertical: CARD_PADDING }}>
        <View style={{ paddingLeft: CARD_PADDING, width: 200 }}>
          {Boolean(bannerHeader) && (
            <Body size="sm-bold" color="fg-global-white" numberOfLines={1} style={GLOW}>
              {bannerHeader}
            </Body>
          )}
          {Boolean(bannerTitle) && (
            <Body
              color="fg-global-white"
              numberOfLines={3}
              className="uppercase"
              style={[GLOW, { fontFamily: PROTEST_STRIKE_FONT_FAMILY, fontSize: 22, lineHeight: 25 }]}
            >
              {bannerTitle}
            </Body>
          )}
        </View>
        <View className="flex-row items-center justify-between" style={{ paddingHorizontal: CARD_PADDING }}>
          <View className="flex-row items-center gap-2xs">
            {onPress && (
              <TurnButton
                testID={`${testId}-turn`}
                accessibilityLabel={`Turn over: ${bannerTitle || bannerHeader || 'promotion'}`}
                onPress={onPress}
              />
            )}
            {props.moreInfoVisible && (
              <TertiaryCtaButton
                testId={testId}
                index={0}
                text="More Info"
                accessibilityLabel={props.moreInfoAccessibilityLabel}
                onPress={() => props.onMoreInfoPress?.()}
              />
            )}
            {props.completedState && <Outcome state={props.completedState} />}
          </View>
          <View className={props.primaryActionFullWidth ? 'flex-1 pl-xs' : ''}>{props.primaryActionSlot}</View>
        </View>
      </View>
      {props.showShieldIcon && <ShieldIcon testId={testId} />}
      {status !== 'initial' && <StatusBadge testId={testId} status={status} />}
    </>
  );
}

/** The side of a promotion's tile that says what it is about, and offers one thing to do. */
export function CasinoPromoTileRevampedFront(props: CasinoPromoTileRevampedFrontProps) {
  const { testId = 'casino-promo-tile-revamped-front', onPress } = props;
  // The resolved testId has to follow the spread, or an undefined one in props would take the
  // place of the default.
  const face = <Face {...props} testId={testId} />;
  const size = { width: CARD_WIDTH, height: CARD_HEIGHT };
  // Without a handler Face leaves out the turn button too, so nothing on the tile claims to turn
  // it.
  if (!onPress) {
    return (
      <View testID={testId} style={size}>
        {face}
      </View>
    );
  }
  // The same handler sits on the whole face and on the turn button inside it; the button is the
  // one with a role and a name.
  return (
    // For fingers only: a control that holds others would hide them from a screen reader.
    <Pressable
      testID={testId}
      accessible={false}
      focusable={false}
      onPress={onPress}
      style={size}
      className="active:opacity-95"
    >
      {face}
    </Pressable>
  );
}
