import { AlbertSans_400Regular } from '@expo-google-fonts/albert-sans/400Regular';
import { AlbertSans_700Bold } from '@expo-google-fonts/albert-sans/700Bold';
import { Oswald_400Regular } from '@expo-google-fonts/oswald/400Regular';
import { Oswald_600SemiBold } from '@expo-google-fonts/oswald/600SemiBold';
import { RobotoCondensed_400Regular } from '@expo-google-fonts/roboto-condensed/400Regular';
import { RobotoCondensed_500Medium } from '@expo-google-fonts/roboto-condensed/500Medium';
import { RobotoCondensed_600SemiBold } from '@expo-google-fonts/roboto-condensed/600SemiBold';
import { RobotoCondensed_700Bold } from '@expo-google-fonts/roboto-condensed/700Bold';
import { TiltNeon_400Regular } from '@expo-google-fonts/tilt-neon/400Regular';

/**
 * With the letters of all scripts. The Albert Sans faces belong to two of the brand themes,
 * and the display face stands in for one that has no open package.
 */
export const wholeFonts = {
  OswaldRegular: Oswald_400Regular,
  OswaldSemiBold: Oswald_600SemiBold,
  RobotoCondensedRegular: RobotoCondensed_400Regular,
  RobotoCondensedMedium: RobotoCondensed_500Medium,
  RobotoCondensedSemiBold: RobotoCondensed_600SemiBold,
  RobotoCondensedBold: RobotoCondensed_700Bold,
  AlbertSansRegular: AlbertSans_400Regular,
  AlbertSansBold: AlbertSans_700Bold,
  TiltNeonRegular: TiltNeon_400Regular,
  ProtestStrikeRegular: Oswald_600SemiBold,
};
