/*
 * Gives each theme key the six font family names for its text. There are two sets, and each is
 * shared by four keys, so an edit to one constant changes four themes, light and dark alike.
 */
import type { ThemeKey } from '../themeKeys';

/** The registered font families behind the type scale: regular and bold form per variant. */
export interface Faces {
  body: string;
  bodyBold: string;
  heading: string;
  headingBold: string;
  display: string;
  displayBold: string;
}

const condensed: Faces = {
  body: 'RobotoCondensedRegular',
  bodyBold: 'RobotoCondensedSemiBold',
  heading: 'RobotoCondensedMedium',
  headingBold: 'RobotoCondensedBold',
  display: 'OswaldRegular',
  displayBold: 'OswaldSemiBold',
};

const albert: Faces = {
  body: 'AlbertSansRegular',
  bodyBold: 'AlbertSansBold',
  heading: 'AlbertSansRegular',
  headingBold: 'AlbertSansBold',
  display: 'AlbertSansRegular',
  displayBold: 'AlbertSansBold',
};

/**
 * The Record type makes the compiler reject a missing key, so a new ThemeKey needs its entry here.
 */
export const themeFaces: Record<ThemeKey, Faces> = {
  'vrn-light': condensed,
  'vrn-dark': condensed,
  'bq-light': condensed,
  'bq-dark': condensed,
  'vrn-orlenza-light': albert,
  'vrn-orlenza-dark': albert,
  'quenmark-light': albert,
  'quenmark-dark': albert,
};
