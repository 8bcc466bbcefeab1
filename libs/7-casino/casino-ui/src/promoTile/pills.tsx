/*
 * Draws the small pill-shaped controls of a promotion tile and its gold progress track. The gold
 * and dark pills are mere drawings on one shared frame; PillButton puts one of them in a
 * Pressable, and the primary and tertiary buttons fix its kind and build its test id. TurnButton
 * wraps a dark pill by itself, since it shows a drawing instead of text. GoldTrack clamps its
 * percentage, so a caller may pass a raw number.
 */
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type GestureResponderEvent, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import {
  GRADIENT_HORIZONTAL,
  GRADIENT_VERTICAL,
  VOG_GOLD_BORDER,
  VOG_GOLD_FILL,
  VOG_GOLD_FILL_LOCATIONS,
  VOG_HIGHLIGHT_FIVE,
} from '../brand/colors';
import { clampPercent, CTA_HEIGHT, PROGRESS_BAR_HEIGHT, PROGRESS_BAR_TRACK_COLOR } from './measures';

/**
 * The radius is far more than half the height, so the ends come out fully round.
 */
const PILL: ViewStyle = {
  height: CTA_HEIGHT,
  borderRadius: 100,
  borderWidth: 1,
  paddingHorizontal: 9,
  alignItems: 'center',
  justifyContent: 'center',
};
/** A pill is lower than a finger is wide. */
const HIT_SLOP = { top: 10, bottom: 10, left: 3, right: 3 };

/**
 * Without a width the pill follows its text. The text keeps to one line and is cut short when
 * there is no room.
 */
export const GoldPill = ({ text, width }: { text: string; width?: number }) => (
  <LinearGradient
    colors={VOG_GOLD_FILL}
    locations={VOG_GOLD_FILL_LOCATIONS}
    {...GRADIENT_VERTICAL}
    style={[PILL, { borderColor: VOG_GOLD_BORDER, width }]}
  >
    <Body size="sm-bold" color="fg-global-black" numberOfLines={1}>
      {text}
    </Body>
  </LinearGradient>
);

/**
 * A fixed width drops the side padding. At the turn button's 22 points, two paddings of 9 and two
 * borders of 1 would leave 2 points for a drawing 14 wide.
 */
const DarkPill = ({ children, width }: { children: ReactNode; width?: number }) => (
  <View
    style={[
      PILL,
      { borderColor: VOG_HIGHLIGHT_FIVE[0], backgroundColor: 'rgba(3, 4, 7, 0.60)' },
      width !== undefined && { width, paddingHorizontal: 0 },
    ]}
  >
    {children}
  </View>
);

export interface PillButtonProps {
  text: string;
  kind: 'primary' | 'tertiary';
  onPress?: (event: GestureResponderEvent) => void;
  disabled?: boolean;
  /**
   * An empty string counts as missing: the visible text is used.
   */
  accessibilityLabel?: string;
  testID?: string;
}

/**
 * The touch area is 42 points high: the pill's 22, and 10 more above and below. The rest is spread
 * last and by its type holds onPress and testID, so a prop added to PillButtonProps goes on to the
 * Pressable unless it is taken out here.
 */
export const PillButton = ({ text, kind, disabled = false, accessibilityLabel, ...rest }: PillButtonProps) => (
  <Pressable
    role="button"
    accessibilityLabel={accessibilityLabel || text}
    disabled={disabled}
    aria-disabled={disabled}
    hitSlop={HIT_SLOP}
    className={disabled ? 'opacity-50' : 'active:opacity-80'}
    {...rest}
  >
    {kind === 'primary' ? (
      <GoldPill text={text} />
    ) : (
      <DarkPill>
        <Body size="sm" color="fg-global-white" numberOfLines={1}>
          {text}
        </Body>
      </DarkPill>
    )}
  </Pressable>
);

interface CtaButtonProps {
  testId: string;
  text: string;
  onPress: () => void;
  accessibilityLabel?: string;
  /** Of several in one place. */
  index: number;
}

/**
 * Calls onPress without arguments, so the press event doesn't end up in a handler's own optional
 * parameter. The index keeps test ids apart, as in 'a-cta-primary-0'.
 */
export const PrimaryCtaButton = ({ testId, index, onPress, ...rest }: CtaButtonProps) => (
  <PillButton kind="primary" testID={`${testId}-cta-primary-${index}`} onPress={() => onPress()} {...rest} />
);

/**
 * Differs from the primary button in its look and its test id.
 */
export const TertiaryCtaButton = ({ testId, index, onPress, ...rest }: CtaButtonProps) => (
  <PillButton kind="tertiary" testID={`${testId}-cta-tertiary-${index}`} onPress={() => onPress()} {...rest} />
);

/**
 * These go straight to the Pressable as they are. The label is required because the button has no
 * text to be named by.
 */
interface TurnButtonProps {
  accessibilityLabel: string;
  onPress: () => void;
  testID?: string;
}

/** Turns the tile over, also for those who have no finger on it. */
export const TurnButton = (props: TurnButtonProps) => (
  <Pressable role="button" hitSlop={HIT_SLOP} className="active:opacity-80" {...props}>
    <DarkPill width={CTA_HEIGHT}>
      <Svg width={14} height={14} viewBox="0 0 14 14" fill="none" stroke="#fff" strokeWidth={1.4}>
        <Path
          d="M2 6.2C2.5 3.8 4.5 2.2 7 2.2c1.8 0 3.3.8 4.2 2.1M12 7.8c-.5 2.4-2.5 4-5 4-1.8 0-3.3-.8-4.2-2.1"
          strokeLinecap="round"
        />
        <Path d="M11.6 1.600v2.900H8.700M2.400 12.400V9.500h2.900" strokeLinecap="round" strokeLinejoin="round" />
      </Svg>
    </DarkPill>
  </Pressable>
);

/** The part of a track that has been covered. */
export const GoldTrack = ({ percent, width, testID }: { percent: number; width?: number; testID?: string }) => (
  <View
    testID={testID}
    style={{
      width,
      flexGrow: width === undefined ? 1 : undefined,
      height: PROGRESS_BAR_HEIGHT,
      borderRadius: 10,
      borderWidth: 0.5,
      borderColor: VOG_GOLD_BORDER,
      backgroundColor: PROGRESS_BAR_TRACK_COLOR,
      overflow: 'hidden',
    }}
  >
    <LinearGradient
      colors={VOG_GOLD_FILL}
      locations={VOG_GOLD_FILL_LOCATIONS}
      {...GRADIENT_HORIZONTAL}
      style={{ height: '100%', width: `${clampPercent(percent)}%`, borderRadius: 10 }}
    />
  </View>
);
