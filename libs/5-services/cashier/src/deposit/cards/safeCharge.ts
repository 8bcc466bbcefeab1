/*
 * Holds the colours, texts and settings for SafeCharge's card fields. The palette is picked by the
 * current theme and also serves Checkout's appearance and the postal code placeholder, so a colour
 * changed here shows in all three. The environment is 'int' except in 'prod' and 'internalprod',
 * where it is undefined.
 */
import { getRuntimeEnv } from '@varantis/core-buildtime-config';
import { useVUITheme, type ThemeKey } from '@varantis/ui/theme';

export interface CardFieldPalette {
  fg: string;
  border: string;
  bg: string;
  error: string;
  placeholder: string;
  primary: string;
}

/**
 * All six arguments are strings, so the compiler won't notice two that are swapped; keep the order
 * of the parameters.
 */
const palette = (
  fg: string,
  border: string,
  bg: string,
  error: string,
  placeholder: string,
  primary: string,
): CardFieldPalette => ({ fg, border, bg, error, placeholder, primary });

/** The card fields stand in the provider's frame, which the theme does not reach. */
const SAFECHARGE_COLOR_PALETTES: Record<ThemeKey, CardFieldPalette> = {
  'vrn-light': palette('#303030', '#616161', '#fff', '#b60000', '#8a8b8b', '#0E774A'),
  'vrn-dark': palette('#f3f3f3', '#f3f3f3', '#141414', '#ff3465', '#7e8281', '#00E285'),
  'bq-light': palette('#232424', '#232424', '#fff', '#b60000', '#8a8b8b', '#354A68'),
  'bq-dark': palette('#e4eaf1', '#e4eaf1', '#000f22', '#ff3465', '#5a78a0', '#FEBA31'),
  'vrn-orlenza-light': palette('#242423', '#242423', '#fff', '#b60000', '#c0bdb7', '#353533'),
  'vrn-orlenza-dark': palette('#f6f2ed', '#f6f2ed', '#030407', '#ff3465', '#686663', '#FF8512'),
  'quenmark-light': palette('#242423', '#242423', '#fff', '#b60000', '#c0bdb7', '#1E3558'),
  'quenmark-dark': palette('#f6f2ed', '#f6f2ed', '#23355c', '#ff3465', '#686663', '#fff1d6'),
};

/**
 * `SAFECHARGE_SRC` is appended to the origin as it stands, so it needs its leading slash. The keys
 * of `ERROR_MESSAGES` are the codes that the page reports in `errors`.
 */
export const SafeChargeConfig = {
  /** Under the script host of the settings. */
  SAFECHARGE_SRC: '/safecharge_resources/v1/websdk/safecharge.js',
  ERROR_DEBOUNCE_MS: 1500,
  ERROR_MESSAGES: {
    ccName: 'Cardholder name is required',
    ccNumber: 'Please enter a valid card number',
    ccExpiration: 'Enter a valid expiration date',
    ccCvc: 'Enter a valid CVV',
  },
  SAFECHARGE_COLOR_PALETTES,
} as const;

/**
 * The table is typed by `ThemeKey`, so a new theme doesn't compile until it has a palette.
 */
export const useSafeChargeColorPalette = (): CardFieldPalette => SAFECHARGE_COLOR_PALETTES[useVUITheme().theme];

export const getFieldStyle = ({ fg, placeholder }: CardFieldPalette) => ({
  base: {
    color: fg,
    fontSize: '16px',
    fontFamily: "'Roboto Condensed', sans-serif",
    '::placeholder': { color: placeholder },
  },
});

/** Without one the provider takes real payments. */
export const getSafeChargeEnv = (): 'int' | undefined =>
  ['prod', 'internalprod'].includes(getRuntimeEnv()) ? undefined : 'int';
