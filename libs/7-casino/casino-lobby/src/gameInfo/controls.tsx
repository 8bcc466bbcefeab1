/*
 * Draws the play, demo and close controls and the frame of the game's picture, in a default look
 * and in branded ones. The play and demo buttons take nothing but a press handler, so one look can
 * replace another without a change for the caller. The branded looks share their inner pieces and
 * differ in gradients, borders and text. PLAY and DEMO are spread into the buttons of each look,
 * so tests and screen readers meet the same names whichever is drawn.
 */
import {
  GRADIENT_VERTICAL,
  QMK_HIGHLIGHT_FIVE,
  VOG_GOLD_FILL,
  VOG_GOLD_GRADIENT,
  VOG_GOLD_LINEAR,
  VOG_GOLD_LINEAR_LOCATIONS,
  VOG_HIGHLIGHT_FIVE,
} from '@varantis/casino-ui/brand';
import { Button } from '@varantis/ui/Button';
import { GradientBorder } from '@varantis/ui/GradientBorder';
import { GradientText } from '@varantis/ui/GradientText';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface ControlProps {
  onPress: () => void;
}

/** The same names in every brand's look. */
const PLAY = { testID: 'play-button', accessibilityLabel: 'Play game' };
const DEMO = { testID: 'demo-button', accessibilityLabel: 'Play demo mode' };

export const PlayButtonDefault = ({ onPress }: ControlProps) => (
  <Button text="Play" size="lg" type="primary" fluid onPress={onPress} {...PLAY} />
);
export const DemoButtonDefault = ({ onPress }: ControlProps) => (
  <Button text="Demo Mode" size="lg" type="minimal" fluid onPress={onPress} {...DEMO} />
);

/**
 * Decorative, and the close buttons around it have neither a press handler nor a label: whoever
 * shows one has to supply both.
 */
const CloseCross = () => <Icon name="icon_ui_x" size="xs" color="fg-moderate" decorative />;

export const CloseButtonDefault = () => (
  <View className="size-[24px] items-center justify-center rounded-full border border-fg-moderate bg-bg-default">
    <CloseCross />
  </View>
);

/**
 * Far more than half of any button's height, so the ends come out as half circles however tall the
 * text makes the button.
 */
const PILL = 9999;
const PlayWord = () => (
  <View className="min-h-[44px] w-full items-center justify-center py-[12px]">
    <Body size="xl-bold" color="fg-default">
      Play
    </Body>
  </View>
);

/**
 * The border is the outer gradient showing through 1 px of padding around the inner one, since a
 * plain border takes a single colour. The gold runs from the bottom left corner to the top right.
 */
export const PlayButtonVog = ({ onPress }: ControlProps) => (
  <Pressable role="button" onPress={onPress} className="w-full active:opacity-80" {...PLAY}>
    <LinearGradient
      colors={VOG_GOLD_LINEAR}
      locations={VOG_GOLD_LINEAR_LOCATIONS}
      start={{ x: 0, y: 1 }}
      end={{ x: 1, y: 0 }}
      style={{ borderRadius: PILL, padding: 1 }}
    >
      <LinearGradient colors={VOG_HIGHLIGHT_FIVE} {...GRADIENT_VERTICAL} style={{ borderRadius: PILL }}>
        <PlayWord />
      </LinearGradient>
    </LinearGradient>
  </Pressable>
);

/**
 * Here the border has one colour, so a class draws it. The gradient inside has square corners, and
 * overflow-hidden cuts them to the round shape.
 */
export const PlayButtonQmk = ({ onPress }: ControlProps) => (
  <Pressable
    role="button"
    onPress={onPress}
    className="w-full overflow-hidden rounded-full border border-fg-primary active:opacity-80"
    {...PLAY}
  >
    <LinearGradient colors={QMK_HIGHLIGHT_FIVE} {...GRADIENT_VERTICAL}>
      <PlayWord />
    </LinearGradient>
  </Pressable>
);

/**
 * Holds the press area, the names and the minimum height of 44 for the branded demo buttons, which
 * add just their text.
 */
const DemoFrame = ({ onPress, children }: ControlProps & { children: ReactNode }) => (
  <Pressable
    role="button"
    onPress={onPress}
    className="min-h-[44px] w-full items-center justify-center pt-[16px] active:opacity-80"
    {...DEMO}
  >
    {children}
  </Pressable>
);

export const DemoButtonVog = ({ onPress }: ControlProps) => (
  <DemoFrame onPress={onPress}>
    {/* A gradient's text takes the left side of a column. */}
    <View>
      <GradientText colors={[...VOG_GOLD_FILL]} angle={180}>
        <Body size="lg-bold">Demo Mode</Body>
      </GradientText>
    </View>
  </DemoFrame>
);

export const DemoButtonQmk = ({ onPress }: ControlProps) => (
  <DemoFrame onPress={onPress}>
    <Body size="xl-bold" color="#FAD48C">
      Demo Mode
    </Body>
  </DemoFrame>
);

/**
 * A ring 1 px wide: 24 less the padding on both sides leaves 22 for the inner view, whose radius
 * of 11 makes it a circle. Change these numbers together.
 */
const CloseRing = ({ colors }: { colors: readonly [string, string, ...string[]] }) => (
  <LinearGradient
    colors={colors}
    {...GRADIENT_VERTICAL}
    style={{ width: 24, height: 24, borderRadius: 12, padding: 1 }}
  >
    <View className="flex-1 items-center justify-center bg-bg-default" style={{ borderRadius: 11 }}>
      <CloseCross />
    </View>
  </LinearGradient>
);

export const CloseButtonVog = () => <CloseRing colors={VOG_HIGHLIGHT_FIVE} />;
export const CloseButtonQmk = () => <CloseRing colors={QMK_HIGHLIGHT_FIVE} />;

/**
 * Shared by both wrappers, so a picture keeps its corners when the look changes.
 */
const GAME_IMAGE_BORDER_RADIUS = 14;

export const GameImageWrapperDefault = ({ children }: { children?: ReactNode }) => (
  <View className="w-full overflow-hidden" style={{ borderRadius: GAME_IMAGE_BORDER_RADIUS }}>
    {children}
  </View>
);

export const GameImageWrapperCasino = ({ children }: { children?: ReactNode }) => (
  <GradientBorder
    {...VOG_GOLD_GRADIENT}
    borderWidth={1}
    borderRadius={GAME_IMAGE_BORDER_RADIUS}
    borderOpacity={0.25}
    fluid
  >
    {children}
  </GradientBorder>
);
