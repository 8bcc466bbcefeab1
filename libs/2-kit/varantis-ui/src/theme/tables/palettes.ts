/** What sets one brand theme apart. Everything else is shared by the themes of a mode. */
export interface Palette {
  /** The page, the surface, and three layers that lie on it. */
  base: string;
  /**
   * Becomes bg-default. In the light palettes it is the same white as layerOne, so only the layers
   * below that stand out from it.
   */
  surface: string;
  layerOne: string;
  /**
   * Serves as bg-layer-two, bg-subtle, border-subtle and layer-two at once, so a new value moves
   * fills and borders together.
   */
  layerTwo: string;
  /**
   * Likewise feeds bg-layer-three, bg-moderate, border-moderate and layer-three.
   */
  layerThree: string;
  /** Text from the strongest to the faintest, and the hairline colour. */
  text: string;
  moderate: string;
  /**
   * The faintest text that the theme test still holds to its contrast limit on all five surfaces.
   */
  subtle: string;
  /**
   * Becomes both fg-minimal and border-default. The contrast test doesn't cover it as text.
   */
  minimal: string;
  /** The brand colour as a fill and as text. */
  primary: string;
  /**
   * Darker than primary in light mode and lighter in dark mode. onPrimary must stay readable on
   * both fills.
   */
  primaryStrong: string;
  primaryMinimal: string;
  /**
   * Also gives highlight-brand. Light palettes repeat primary here, while dark ones take a lighter
   * shade: vrnDark fills with #4ED6A0 and writes with #5BDCA9.
   */
  primaryText: string;
  primaryTextStrong: string;
  onPrimary: string;
  link: string;
  /**
   * Feeds highlight-accent and highlight-brand-one. The theme test requires it to be readable as
   * text on the surface.
   */
  accent: string;
  accentSubtle: string;
  accentMinimal: string;
  /** The brand's own two, in both modes: behind its mark (the app's icon, the start), and its metal on that. */
  ground: string;
  /**
   * Written out only where it differs: the orlenza and quenmark palettes inherit it from the vrn
   * palette of their mode.
   */
  metal: string;
}

/**
 * Also the base that the other light palettes spread. All three inherit surface, layerOne and
 * onPrimary from here, so changing one of those fields changes four themes.
 */
const vrnLight: Palette = {
  base: '#F2F5F3',
  surface: '#FFFFFF',
  layerOne: '#FFFFFF',
  layerTwo: '#EBF0ED',
  layerThree: '#DFE7E2',
  text: '#0E1A15',
  moderate: '#3D4C45',
  subtle: '#54635B',
  minimal: '#C9D3CD',
  primary: '#0B5A41',
  primaryStrong: '#073F2D',
  primaryMinimal: '#DDEFE6',
  primaryText: '#0B5A41',
  primaryTextStrong: '#073F2D',
  onPrimary: '#FFFFFF',
  link: '#0B5A41',
  accent: '#B4470B',
  accentSubtle: '#F6D0B2',
  accentMinimal: '#FDF0E6',
  ground: '#0B3B2C',
  metal: '#E3C878',
};

/**
 * The base of the other dark palettes, which override nearly everything: only metal is inherited,
 * and only by orlenzaDark and quenmarkDark.
 */
const vrnDark: Palette = {
  base: '#0B1210',
  surface: '#111A17',
  layerOne: '#17221E',
  layerTwo: '#1F2D27',
  layerThree: '#2A3A33',
  text: '#F3F7F5',
  moderate: '#C3CFC9',
  subtle: '#A3B2AB',
  minimal: '#35463F',
  primary: '#4ED6A0',
  primaryStrong: '#7CE5BB',
  primaryMinimal: '#123528',
  primaryText: '#5BDCA9',
  primaryTextStrong: '#8BEAC5',
  onPrimary: '#06130E',
  link: '#5BDCA9',
  accent: '#FFB37A',
  accentSubtle: '#5E3716',
  accentMinimal: '#2E1C0D',
  ground: '#0B3B2C',
  metal: '#E3C878',
};

/**
 * The spread must come first, since later fields win. Put after them, it would turn every blue
 * back to the vrn value.
 */
const bqLight: Palette = {
  ...vrnLight,
  base: '#F2F4F8',
  layerTwo: '#EBEEF5',
  layerThree: '#DEE4EF',
  text: '#0D1526',
  moderate: '#3B465C',
  subtle: '#535E75',
  minimal: '#C8D0DF',
  primary: '#1648A8',
  primaryStrong: '#0E327A',
  primaryMinimal: '#E0E9FB',
  primaryText: '#1648A8',
  primaryTextStrong: '#0E327A',
  link: '#1648A8',
  accent: '#A14708',
  accentSubtle: '#F6D0B2',
  accentMinimal: '#FDF0E6',
  ground: '#123C8C',
  metal: '#F0B384',
};

/**
 * Overrides every field, even the three accents that equal those of vrnDark, so an edit to vrnDark
 * doesn't reach this palette.
 */
const bqDark: Palette = {
  ...vrnDark,
  base: '#0A0F1A',
  surface: '#101725',
  layerOne: '#162031',
  layerTwo: '#1E2A3F',
  layerThree: '#293750',
  text: '#F3F6FC',
  moderate: '#C2CBDC',
  subtle: '#A2AEC4',
  minimal: '#34435E',
  primary: '#7FB0FF',
  primaryStrong: '#A6C8FF',
  primaryMinimal: '#14294F',
  primaryText: '#8AB7FF',
  primaryTextStrong: '#B0CEFF',
  onPrimary: '#071022',
  link: '#8AB7FF',
  accent: '#FFB37A',
  accentSubtle: '#5E3716',
  accentMinimal: '#2E1C0D',
  ground: '#123C8C',
  metal: '#F0B384',
};

const orlenzaLight: Palette = {
  ...vrnLight,
  base: '#F6F3F8',
  layerTwo: '#F0EBF4',
  layerThree: '#E5DDEC',
  text: '#1A1022',
  moderate: '#4A3E55',
  subtle: '#61546D',
  minimal: '#D3C8DC',
  primary: '#5F2A8C',
  primaryStrong: '#431B66',
  primaryMinimal: '#EFE4F8',
  primaryText: '#5F2A8C',
  primaryTextStrong: '#431B66',
  link: '#5F2A8C',
  accent: '#8A5A0B',
  accentSubtle: '#F0D9A4',
  accentMinimal: '#FBF3E0',
  ground: '#3D1D5E',
};

/**
 * ground repeats the value of orlenzaLight, because the spread brings in the vrn one. Change the
 * two together to keep the brand's ground equal in both modes.
 */
const orlenzaDark: Palette = {
  ...vrnDark,
  base: '#110B17',
  surface: '#18101F',
  layerOne: '#20172A',
  layerTwo: '#2B2037',
  layerThree: '#392B48',
  text: '#F8F4FB',
  moderate: '#CFC4D9',
  subtle: '#B2A4BF',
  minimal: '#463757',
  primary: '#CFA5F5',
  primaryStrong: '#DFC2F9',
  primaryMinimal: '#371E4F',
  primaryText: '#D3ADF6',
  primaryTextStrong: '#E3CAFA',
  onPrimary: '#180A24',
  link: '#D3ADF6',
  accent: '#F0C772',
  accentSubtle: '#5C4517',
  accentMinimal: '#2D220E',
  ground: '#3D1D5E',
};

const quenmarkLight: Palette = {
  ...vrnLight,
  base: '#F8F4F3',
  layerTwo: '#F3ECEA',
  layerThree: '#E9DFDC',
  text: '#21110F',
  moderate: '#523F3C',
  subtle: '#685552',
  minimal: '#D9CBC8',
  primary: '#93192E',
  primaryStrong: '#6A0F1F',
  primaryMinimal: '#F9E3E6',
  primaryText: '#93192E',
  primaryTextStrong: '#6A0F1F',
  link: '#93192E',
  accent: '#7B5C14',
  accentSubtle: '#E9D7A6',
  accentMinimal: '#FAF4E2',
  ground: '#1F315A',
};

const quenmarkDark: Palette = {
  ...vrnDark,
  base: '#150C0B',
  surface: '#1C1211',
  layerOne: '#261918',
  layerTwo: '#322321',
  layerThree: '#42302D',
  text: '#FBF5F4',
  moderate: '#D8C8C5',
  subtle: '#BBA9A5',
  minimal: '#513C39',
  primary: '#FF9EAA',
  primaryStrong: '#FFBEC6',
  primaryMinimal: '#4A1820',
  primaryText: '#FFA6B1',
  primaryTextStrong: '#FFC6CD',
  onPrimary: '#22080C',
  link: '#FFA6B1',
  accent: '#E8CD86',
  accentSubtle: '#5A4A20',
  accentMinimal: '#2C2411',
  ground: '#1F315A',
};

/**
 * The theme tables are built from these keys, while the navigation tokens go by the list in
 * themeKeys, so both must name the same themes.
 */
export const palettes = {
  'vrn-light': vrnLight,
  'vrn-dark': vrnDark,
  'bq-light': bqLight,
  'bq-dark': bqDark,
  'vrn-orlenza-light': orlenzaLight,
  'vrn-orlenza-dark': orlenzaDark,
  'quenmark-light': quenmarkLight,
  'quenmark-dark': quenmarkDark,
} as const;
