const displayFace = require('./latin/Oswald_600SemiBold.woff2');

/** The Latin letters of the whole fonts, a fifth of their size: `node scripts/fonts.mjs` writes them. */
export const vuiFontAssets = {
  OswaldRegular: require('./latin/Oswald_400Regular.woff2'),
  OswaldSemiBold: displayFace,
  RobotoCondensedRegular: require('./latin/RobotoCondensed_400Regular.woff2'),
  RobotoCondensedMedium: require('./latin/RobotoCondensed_500Medium.woff2'),
  RobotoCondensedSemiBold: require('./latin/RobotoCondensed_600SemiBold.woff2'),
  RobotoCondensedBold: require('./latin/RobotoCondensed_700Bold.woff2'),
  AlbertSansRegular: require('./latin/AlbertSans_400Regular.woff2'),
  AlbertSansBold: require('./latin/AlbertSans_700Bold.woff2'),
  TiltNeonRegular: require('./latin/TiltNeon_400Regular.woff2'),
  ProtestStrikeRegular: displayFace,
};
