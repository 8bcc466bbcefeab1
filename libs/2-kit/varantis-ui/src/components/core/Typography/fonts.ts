/*
 * Gives the kit's font families their names and loads those that every theme shares. The caller
 * supplies the sources by family name, and the hook passes a part of them to expo-font and reports
 * how the loading went.
 */
import { type FontSource, useFonts } from 'expo-font';
import { useMemo } from 'react';

/** The families of the kit's fonts. A style may name them by these words too. */
export const VUI_FONT_NAMES = {
  AlbertSansRegular: 'AlbertSansRegular',
  AlbertSansBold: 'AlbertSansBold',
  ProtestStrikeRegular: 'ProtestStrikeRegular',
  TiltNeonRegular: 'TiltNeonRegular',
  OswaldRegular: 'OswaldRegular',
  OswaldSemiBold: 'OswaldSemiBold',
  RobotoCondensedRegular: 'RobotoCondensedRegular',
  RobotoCondensedMedium: 'RobotoCondensedMedium',
  RobotoCondensedSemiBold: 'RobotoCondensedSemiBold',
  RobotoCondensedBold: 'RobotoCondensedBold',
} as const;

/**
 * All ten families are required here, though the loader gets just the Oswald and Roboto Condensed
 * ones.
 */
type VUIFontSources = Readonly<Record<keyof typeof VUI_FONT_NAMES, FontSource>>;

/** The fonts that every theme needs, for the font loader. */
const createVUIFontAssets = (sources: VUIFontSources): Record<string, FontSource> => ({
  [VUI_FONT_NAMES.OswaldRegular]: sources.OswaldRegular,
  [VUI_FONT_NAMES.OswaldSemiBold]: sources.OswaldSemiBold,
  [VUI_FONT_NAMES.RobotoCondensedRegular]: sources.RobotoCondensedRegular,
  [VUI_FONT_NAMES.RobotoCondensedMedium]: sources.RobotoCondensedMedium,
  [VUI_FONT_NAMES.RobotoCondensedSemiBold]: sources.RobotoCondensedSemiBold,
  [VUI_FONT_NAMES.RobotoCondensedBold]: sources.RobotoCondensedBold,
});

export function useVUIFonts(sources: VUIFontSources) {
  // Keyed by identity: a `sources` object built anew in each render would rebuild the map each
  // time.
  const assets = useMemo(() => createVUIFontAssets(sources), [sources]);
  const [fontsLoaded, fontError] = useFonts(assets);
  // After a failure `fontsLoaded` stays false, so a screen that waits must look at `fontError`
  // too.
  return { fontsLoaded, fontError };
}
