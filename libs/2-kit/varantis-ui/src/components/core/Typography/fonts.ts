import { useFonts } from 'expo-font';
import { useMemo } from 'react';

const names = [
  'AlbertSansRegular',
  'AlbertSansBold',
  'ProtestStrikeRegular',
  'TiltNeonRegular',
  'OswaldRegular',
  'OswaldSemiBold',
  'RobotoCondensedRegular',
  'RobotoCondensedMedium',
  'RobotoCondensedSemiBold',
  'RobotoCondensedBold',
] as const;

type VUIFontName = (typeof names)[number];
type FontSource = Parameters<typeof useFonts>[0] extends string | (infer R)
  ? R extends Record<string, infer S>
    ? S
    : never
  : never;
type VUIFontSources = Partial<Record<VUIFontName, FontSource>>;

const VUI_FONT_NAMES = Object.fromEntries(names.map((name) => [name, name])) as {
  readonly [K in VUIFontName]: K;
};

const registered = [
  'OswaldRegular',
  'OswaldSemiBold',
  'RobotoCondensedRegular',
  'RobotoCondensedMedium',
  'RobotoCondensedSemiBold',
  'RobotoCondensedBold',
] as const satisfies readonly VUIFontName[];

export const createVUIFontAssets = (sources: VUIFontSources): Record<string, FontSource> =>
  Object.fromEntries(registered.map((name) => [VUI_FONT_NAMES[name], sources[name] as FontSource]));

export const useVUIFonts = (sources: VUIFontSources) => {
  const assets = useMemo(() => createVUIFontAssets(sources), [sources]);
  const [fontsLoaded, fontError] = useFonts(assets);
  return { fontsLoaded, fontError };
};
