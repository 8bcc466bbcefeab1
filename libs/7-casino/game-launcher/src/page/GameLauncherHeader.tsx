/*
 * Draws the bar above a game: a way back at the left, a slot in the middle, and one at the right
 * that falls back to the brand's logo. It holds no state of the game; the back button only sends a
 * request over the message bus, and closing is left to those who hear it.
 */
import { BrandLogo, useBrandedAssets } from '@varantis/branded';
import { isCasinoOnly } from '@varantis/core-buildtime-config';
import { gameCloseRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Names no target, since the header is not told which launcher it stands over.
 */
const close = () => messageBus.emit(gameCloseRequestedTopic, {});

const BackButton = ({ color = 'fg-global-white' }: { color?: string }) => (
  <Pressable
    role="button"
    accessibilityLabel="Back"
    testID="game-launcher-back-button"
    onPress={close}
    hitSlop={10}
    className="h-[24px] min-w-[24px] items-center justify-center"
  >
    <Icon name="icon_ui_chevron_left" size="sm" color={color} />
  </Pressable>
);

interface LogoProps {
  height?: number;
  width?: number;
  color?: string;
  /** Nothing in place of the brand's own logo. */
  fallbackToNull?: boolean;
}

/**
 * A missing width follows the height at 24 to 7: height 28 gives 96, and the default 24 gives
 * 82.29, rounded to 82.
 */
export function GameLauncherHeaderLogo({ height = 24, width, color = '#fff', fallbackToNull = false }: LogoProps) {
  const { LogoSVG } = useBrandedAssets();
  const { jurisdictionCode } = useCurrentJurisdiction();
  // The sportsbook's casino has a name of its own there.
  if (!isCasinoOnly && jurisdictionCode === 'mi') {
    // Decided before the props are looked at, so height, width, color and fallbackToNull change
    // nothing here.
    return (
      <Icon name="brand_varantis_orlenza" size={96} color="fg-global-white" accessibilityLabel="Varantis Orlenza" />
    );
  }
  // A casino-only build draws its logo even when fallbackToNull is set.
  if (!isCasinoOnly && fallbackToNull) return null;
  return (
    <BrandLogo logoSvg={LogoSVG} width={width ?? Math.round((height * 24) / 7)} height={height} primaryColor={color} />
  );
}

interface HeaderProps {
  center?: ReactNode;
  /**
   * Undefined and null both bring the logo. Pass false to leave the side empty, as
   * DefaultGameLaunch does.
   */
  right?: ReactNode;
  backButtonColor?: string;
  isLandscape?: boolean;
  backgroundImageUrl?: string | null;
}

/**
 * The picture comes first so that the button and the slots are drawn over it. Both sides take an
 * equal share of the free width, which keeps the middle slot centred however wide the right one
 * is.
 */
export const GameLauncherHeader = ({
  center,
  right,
  backButtonColor = 'fg-global-white',
  isLandscape = false,
  backgroundImageUrl,
}: HeaderProps) => (
  <View
    testID="game-launcher-header-bar"
    className={`flex-row items-center overflow-hidden bg-fg-global-black ${isLandscape ? 'px-md py-xs' : 'p-md'}`}
    style={{ height: isLandscape ? 49 : 70 }}
  >
    {backgroundImageUrl && (
      <Image
        aria-hidden
        accessibilityLabel=""
        source={{ uri: backgroundImageUrl }}
        contentFit="cover"
        contentPosition="bottom"
        style={StyleSheet.absoluteFill}
      />
    )}
    <View className="flex-1 items-start">
      <BackButton color={backButtonColor} />
    </View>
    <View className="items-center">{center}</View>
    <View className="flex-1 items-end">{right ?? <GameLauncherHeaderLogo height={28} />}</View>
  </View>
);
