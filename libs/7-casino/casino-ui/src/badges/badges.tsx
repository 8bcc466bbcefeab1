/*
 * Small pieces that casino views put on or around a game: badges, a button, bet limits, a
 * description and a maintenance notice. They keep no state of their own and draw what their props
 * say. Only the minimum bet badge looks further, to the brand and the theme.
 */
import { BRANDS, getBrand } from '@varantis/core-buildtime-config';
import { Body, Display, Heading } from '@varantis/ui/Typography';
import { Overlay } from '@varantis/ui/Overlay';
import { Pressable } from '@varantis/ui/Pressable';
import { useVUITheme } from '@varantis/ui/theme';
import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { GRADIENT_VERTICAL, VOG_GOLD_BORDER, VOG_HIGHLIGHT_FIVE } from '../brand/colors';
import { formatMinBet } from '../format/amounts';
import { AdaptiveHtmlContent } from '../html/AdaptiveHtmlContent';
import { IconDollar } from './icons';

interface VogCtaButtonProps {
  text?: string;
  onPress?: () => void;
  /**
   * In pixels independent of density, 42 if left out. The width follows the parent.
   */
  height?: number;
  testId?: string;
}

/** The flagship casino brand's button. */
export const VogCtaButton = ({ text, onPress, height = 42, testId }: VogCtaButtonProps) => (
  <Pressable
    role="button"
    accessibilityLabel={text}
    testID={testId}
    onPress={onPress}
    className="w-full active:opacity-80"
  >
    <LinearGradient
      colors={VOG_HIGHLIGHT_FIVE}
      {...GRADIENT_VERTICAL}
      style={{
        height,
        borderRadius: 100,
        borderWidth: 1,
        borderColor: VOG_GOLD_BORDER,
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      <Body size="md-bold" color="fg-global-white">
        {text}
      </Body>
    </LinearGradient>
  </Pressable>
);

interface MinBetBadgeProps {
  /** Such as "$0.25". */
  minBet?: string | null;
  /**
   * Replaces the default background and is not added to it, so a caller who passes only spacing
   * loses the dark backing.
   */
  containerClass?: string;
  textSize?: ComponentProps<typeof Heading>['size'];
  /**
   * Takes the place of the white text colour, so it should name a colour itself.
   */
  textClass?: string;
}

export function MinBetBadge(props: MinBetBadgeProps) {
  const { minBet, containerClass = 'bg-[rgba(3,4,70,0.75)]', textSize = 'sm-bold' } = props;
  const { mode } = useVUITheme();
  // Null, undefined and an empty string all show no badge. The theme hook has to stay above this
  // return, as React needs the same hooks in each render.
  if (!minBet) return null;
  return (
    <View className={`z-10 flex-row items-center rounded-[10px] px-[10px] py-[1px] ${containerClass}`}>
      {getBrand() === BRANDS.QUENMARK && <IconDollar color={mode === 'dark' ? '#FEBA31' : '#1498AF'} />}
      <Heading size={textSize} className={props.textClass ?? 'text-fg-global-white'}>
        {formatMinBet(minBet)}
      </Heading>
    </View>
  );
}

interface OptedInBadgeProps {
  isMultiplierRewardType?: boolean;
  isLeaderboard?: boolean;
}

/**
 * Places itself absolutely, so the parent decides which corner it lands in. On a leaderboard it
 * sits nearer the corner and is rounded. The multiplier flag changes only the wording.
 */
export const OptedInBadge = ({ isMultiplierRewardType, isLeaderboard }: OptedInBadgeProps) => (
  <View
    className={`absolute z-10 bg-status-positive px-xs py-2xs ${isLeaderboard ? 'left-[8px] top-[8px] rounded-[5px]' : 'left-[11px] top-[16px]'}`}
  >
    <Display size="sm-bold" role="status" color="fg-global-white" className="uppercase" style={{ lineHeight: 14 }}>
      {isMultiplierRewardType ? 'Activated' : 'Opted In'}
    </Display>
  </View>
);

interface GameInfoDescriptionProps {
  infoPageText: string;
  textColorVar?: string;
}

/**
 * The text is HTML and goes to the HTML view, along with the text colour if one is given.
 */
export const GameInfoDescription = ({ infoPageText, ...rest }: GameInfoDescriptionProps) => (
  <View className="w-full items-start gap-sm">
    <Display size="lg-bold">About This Game</Display>
    <AdaptiveHtmlContent html={infoPageText} title="About This Game" {...rest} />
  </View>
);

interface MinMaxProps {
  min: string;
  max: string;
  /** Without the words before the limits. */
  rangeOnly?: boolean;
  color?: string;
}

/**
 * Takes limits that are already formatted: '$1' and '$50' give "Min bet $1 · Max bet $50", or "$1
 * – $50" with the range alone.
 */
export const MinMax = ({ min, max, rangeOnly, color = 'fg-moderate' }: MinMaxProps) => (
  <Body size="sm" color={color}>
    {rangeOnly ? `${min} – ${max}` : `Min bet ${min} · Max bet ${max}`}
  </Body>
);

/** The title of a game that is being repaired. */
const MaintenanceTitle = ({ text, isLarge }: { text: string; isLarge?: boolean }) =>
  isLarge ? (
    <Display size="xl-bold" color="fg-default" className="text-center">
      {text}
    </Display>
  ) : (
    <Heading size="2xl-bold" color="fg-default" className="text-center">
      {text}
    </Heading>
  );

interface MaintenanceOverlayProps {
  isOpen: boolean;
  /**
   * Changes only the size of the title.
   */
  isFullScreenView?: boolean;
  onClose: () => void;
}

/**
 * Visibility follows isOpen alone, so the owner must set it to false in onClose or the notice
 * stays. The callback runs from the button and when the overlay reports that it is closing; a
 * report of opening is ignored.
 */
export const MaintenanceOverlay = ({ isOpen, isFullScreenView = false, onClose }: MaintenanceOverlayProps) => (
  <Overlay
    open={isOpen}
    onOpenChange={(open) => !open && onClose()}
    size="sm"
    zIndex="top"
    content={{
      icon: { name: 'icon_ui_settings', size: 'xl' },
      title: <MaintenanceTitle text="Back Soon" isLarge={isFullScreenView} />,
      body: 'This game is getting a tune-up. Please try another one in the meantime.',
      primaryCta: 'Got It',
      primaryButton: { onPress: onClose },
    }}
  />
);
