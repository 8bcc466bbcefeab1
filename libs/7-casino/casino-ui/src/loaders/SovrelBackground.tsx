/*
 * Draws the full-screen picture shown while the casino loads. The brand and the colour mode settle
 * what lies behind: a gradient, then a picture, drawing or beams. In front stands one of three
 * contents: the lobby's text, the location check, or the logo with the game's texts. The type is
 * looked at first, so the lobby appears without regard to the location, while everything else
 * waits for it to be verified.
 */
import { BrandLogo, getLoaderPictures, useBrandedAssets } from '@varantis/branded';
import { BRANDS, getBrand } from '@varantis/core-buildtime-config';
import { Icon } from '@varantis/ui/Icon';
import { useThemeVar, useVUITheme } from '@varantis/ui/theme';
import { Body, Display, Heading } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import { Image } from 'expo-image';
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

import { getProduct } from '../format/brands';
import { Beams, FlagshipBackdrop } from './drawings';

export const CasinoLoaderTypeEnum = { Lobby_Loader: 'lobbyLoader', Game_Loader: 'gameLoader' } as const;
type CasinoLoaderType = (typeof CasinoLoaderTypeEnum)[keyof typeof CasinoLoaderTypeEnum];

/**
 * From theme name to the name of a colour variable, which is resolved later. A theme not listed
 * gets the default text colour.
 */
const TITLE_COLORS: Record<string, string> = {
  'vrn-light': '--color-highlight-brand',
  'vrn-dark': '--color-highlight-brand',
  'bq-light': '--color-fg-default',
  'bq-dark': '--color-fg-default',
  'vrn-orlenza-light': '--color-fg-default',
  'vrn-orlenza-dark': '--color-fg-global-white',
  'quenmark-light': '--color-fg-default',
  'quenmark-dark': '--color-fg-global-white',
};

interface Texts {
  header?: string;
  subheader?: string;
  children?: ReactNode;
  /**
   * Only makes the header one size smaller.
   */
  isQuickPlay?: boolean;
  /**
   * Read by the game's content alone; the lobby and the location check take no notice.
   */
  withLoadingText?: boolean;
}

/**
 * The fixed line and the header read as one sentence, "Building your" and then what is being
 * built. On an error the first half is hidden, because the header then says something else.
 */
function SovrelLobbyLoader({ header, children, hideTitle }: Texts & { hideTitle: boolean }) {
  // `!!header` matters for an empty string: left as it is, it would be a bare text in a `View`,
  // which React Native doesn't allow.
  return (
    <View className="items-center">
      {!hideTitle && (
        <Heading size="lg" color="fg-default">
          Building your
        </Heading>
      )}
      {!!header && (
        <Heading size="2xl-bold" color="fg-default" className="text-center">
          {header}
        </Heading>
      )}
      {children && <View className="items-center">{children}</View>}
    </View>
  );
}

/**
 * Brands that may show a picture of their own in place of a logo. The size is fixed here because
 * the image takes its measure from the style.
 */
const LOGO_SIZES: Partial<Record<string, { width: number; height: number }>> = {
  [BRANDS.VARANTIS_CASINO]: { width: 72, height: 93 },
  [BRANDS.QUENMARK]: { width: 207, height: 59 },
};

/**
 * Tries three things in turn: the loading picture, the casino's SVG logo, and an icon that needs
 * no brand assets. The hooks stand before the first return, so they run in the same order
 * whichever is chosen.
 */
function Logo({ brand }: { brand: string }) {
  const { LogoSVG } = useBrandedAssets();
  const wordMark = useThemeVar('--color-fg-primary');
  const mark = useThemeVar('--color-highlight-brand');
  const { GameLoading } = getLoaderPictures();
  const size = LOGO_SIZES[brand];
  // Both are needed. A listed brand without a picture goes on to the logo, as does a picture whose
  // brand has no size.
  if (size && GameLoading) {
    return <Image source={GameLoading} contentFit="contain" style={size} accessibilityLabel="" testID="loader-logo" />;
  }
  if (getProduct(brand) === 'casino' && LogoSVG) return <BrandLogo logoSvg={LogoSVG} primaryColor={wordMark} />;
  return <Icon name="brand_vrn_goblet" size={32} color={mark} decorative />;
}

/** The brand's own picture, or beams of light. */
function Backdrop({ isDark }: { isDark: boolean }) {
  const { GameErrorBackgroundDark, GameErrorBackgroundLight } = getLoaderPictures();
  // There is no falling back from one mode to the other: a brand with only a dark picture gets
  // beams in light mode.
  const picture = isDark ? GameErrorBackgroundDark : GameErrorBackgroundLight;
  if (!picture) return <Beams isDark={isDark} />;
  return <Image source={picture} contentFit="cover" style={StyleSheet.absoluteFill} accessibilityLabel="" />;
}

/**
 * The status role lets screen readers announce the wait without moving the focus.
 */
const GeocheckLoaderBackground = ({ brand }: { brand: string }) => (
  <View className="flex-1 items-center justify-center gap-lg">
    <Logo brand={brand} />
    <Display size="md" className="text-highlight-brand" role="status">
      Checking location...
    </Display>
  </View>
);

/**
 * `rest` holds the children and the loading flag. The header's heading is drawn even without a
 * text, and its margins with it, while the subheader takes up room only when there is one.
 */
function DefaultLoaderBackground({ brand, header, subheader, isQuickPlay, ...rest }: Texts & { brand: string }) {
  const { theme } = useVUITheme();
  // For 'vrn-dark' this gives the brand's highlight colour. The fallback is chosen inside the
  // call, so the hook runs for unknown themes too.
  const titleColor = useThemeVar(TITLE_COLORS[theme] ?? '--color-fg-default');
  return (
    <View className="items-center gap-md">
      <View className="items-center">
        <Logo brand={brand} />
        {rest.withLoadingText && (
          <Display color={titleColor} className="mt-lg font-medium" style={{ fontSize: 18, lineHeight: 20 }}>
            Loading
          </Display>
        )}
        <Heading size={isQuickPlay ? 'xl-bold' : '2xl-bold'} color={titleColor} className="my-lg text-center">
          {header}
        </Heading>
        {!!subheader && (
          <Body size="lg" color="fg-moderate" className="text-center">
            {subheader}
          </Body>
        )}
      </View>
      {rest.children && <View className="mt-md items-center gap-md">{rest.children}</View>}
    </View>
  );
}

export interface SovrelBackgroundProps extends Texts {
  /**
   * Left out, it counts as a game.
   */
  type?: CasinoLoaderType;
  /** Over the top edge: the first at the right, the second at the left. */
  buttons?: ReactNode;
  /**
   * Goes to the layer with the backdrop, not to the content or the gradient.
   */
  styles?: StyleProp<ViewStyle>;
  /**
   * Its one effect is to hide the lobby's fixed line.
   */
  isError?: boolean;
  /**
   * Undefined counts as not verified. Until it is true, a game's header, subheader and children
   * are not shown.
   */
  isGeolocationVerified?: boolean;
}

/** Fills the screen while the casino waits: for the lobby, for the player's location, or for a game. */
export function SovrelBackground({ type, buttons, styles, isError = false, ...rest }: SovrelBackgroundProps) {
  // Handing over the function itself makes React call it on the first render only, so the brand
  // stays the same for as long as this is mounted.
  const [brand] = useState<string>(getBrand);
  const { mode } = useVUITheme();
  // On a screen 800 high the content is at least 760 high, with 96 of padding above and below. At
  // 1200 the padding would be 144 and is held at 120.
  const { height } = useWindowDimensions();
  const isDark = mode === 'dark';
  // Later layers cover earlier ones, so the gradient shows only where the backdrop leaves it free.
  // The button row is reversed, which puts its first child at the right.
  return (
    <View className="w-full flex-1 overflow-hidden">
      {brand !== BRANDS.QUENMARK && (
        <LinearGradient colors={isDark ? ['#1c2f2b', '#121212'] : ['#fff', '#fff']} style={StyleSheet.absoluteFill} />
      )}
      <View style={[StyleSheet.absoluteFill, styles]}>
        {brand === BRANDS.VARANTIS_CASINO ? <FlagshipBackdrop /> : <Backdrop isDark={isDark} />}
      </View>
      <View
        className="w-full flex-1 items-center px-md"
        style={{ minHeight: height * 0.95, paddingVertical: Math.min(height * 0.12, 120) }}
      >
        {buttons && <View className="absolute top-0 w-full flex-row-reverse justify-between p-[16px]">{buttons}</View>}
        {type === CasinoLoaderTypeEnum.Lobby_Loader ? (
          <SovrelLobbyLoader header={rest.header} hideTitle={isError}>
            {rest.children}
          </SovrelLobbyLoader>
        ) : rest.isGeolocationVerified ? (
          <DefaultLoaderBackground brand={brand} {...rest} />
        ) : (
          <GeocheckLoaderBackground brand={brand} />
        )}
      </View>
    </View>
  );
}
