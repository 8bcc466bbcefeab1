/*
 * Turns each brand palette into a flat table from CSS variable name to colour. buildTokens spreads
 * the palette's fields over the token names and adds the status colours of the mode, and
 * buildTable then prefixes the names. Since every theme passes through the same function, all
 * tables name the same tokens. The list of colour tokens is read from the default theme's table
 * alone and relies on that.
 */
import { getThemeMode, type ThemeKey, type ThemeMode } from '../themeKeys';
import { type Palette, palettes } from './palettes';

interface ThemeTable {
  colors: Record<string, string>;
}

/**
 * Keyed by mode and not by brand, so one edit here shows in four themes. The inner type accepts
 * any name, so the compiler won't notice a token given to one mode only: add it to both, or it is
 * missing from the tables of the other.
 */
const statusColors: Record<ThemeMode, Record<string, string>> = {
  light: {
    'status-positive': '#0A6B3B',
    'status-positive-strong': '#07552E',
    'status-positive-subtle': '#C0E8D1',
    'status-positive-minimal': '#E8F7EE',
    'status-negative': '#C01F2B',
    'status-negative-strong': '#93131D',
    'status-negative-subtle': '#F8CED1',
    'status-negative-minimal': '#FDEEEF',
    // Amber carries black text, so it stays light; the strong one is its readable form.
    'status-alert': '#D98300',
    'status-alert-strong': '#7A4300',
    'status-alert-subtle': '#FFDDA3',
    'status-alert-minimal': '#FFF4E0',
    'status-informational': '#1659B8',
    'status-informational-strong': '#0F4089',
    'status-informational-minimal': '#E8F0FC',
    'status-notification': '#CC1F2B',
    'status-live': '#C01F2B',
    'highlight-one': '#DDB650',
    'highlight-five': '#6A35B8',
    'gradient-highlight-five': '#6A35B8',
  },
  dark: {
    'status-positive': '#34D399',
    'status-positive-strong': '#6EE7B7',
    'status-positive-subtle': '#0B4A33',
    'status-positive-minimal': '#07281C',
    'status-negative': '#FF8A8F',
    'status-negative-strong': '#FFB0B3',
    'status-negative-subtle': '#5A161B',
    'status-negative-minimal': '#2F0C0F',
    'status-alert': '#F7B23B',
    'status-alert-strong': '#FFCE7A',
    'status-alert-subtle': '#A8741A',
    'status-alert-minimal': '#2F2109',
    'status-informational': '#86B9FF',
    'status-informational-strong': '#ADD0FF',
    'status-informational-minimal': '#0F2240',
    'status-notification': '#D9303B',
    'status-live': '#FF8A8F',
    'highlight-one': '#E6C564',
    'highlight-five': '#C4A6FF',
    'gradient-highlight-five': '#C4A6FF',
  },
};

/**
 * Several tokens may share one palette field: primaryText gives both fg-primary and
 * highlight-brand. To part two such tokens, add a field to Palette and fill it in the palettes.
 * The two tokens chosen by mode, fg-inverse and fg-focus, are the same for every brand.
 */
const buildTokens = (palette: Palette, mode: ThemeMode): Record<string, string> => ({
  'fg-default': palette.text,
  'fg-moderate': palette.moderate,
  'fg-subtle': palette.subtle,
  'fg-minimal': palette.minimal,
  'fg-primary': palette.primaryText,
  'fg-primary-strong': palette.primaryTextStrong,
  'fg-primary-minimal': palette.primaryMinimal,
  'fg-inverse': mode === 'light' ? '#FFFFFF' : '#0B1210',
  'fg-on-primary': palette.onPrimary,
  'fg-focus': mode === 'light' ? '#1659B8' : '#9CC6FF',
  'fg-text-link': palette.link,
  'fg-error': statusColors[mode]['status-negative'] ?? '',
  'bg-base': palette.base,
  'bg-default': palette.surface,
  'bg-layer-one': palette.layerOne,
  'bg-layer-two': palette.layerTwo,
  'bg-layer-three': palette.layerThree,
  'bg-primary': palette.primary,
  'bg-primary-strong': palette.primaryStrong,
  'bg-primary-minimal': palette.primaryMinimal,
  'bg-moderate': palette.layerThree,
  'bg-subtle': palette.layerTwo,
  ...statusColors[mode],
  // Named after the first brand; every brand has its own.
  'brand-vrn-pine': palette.ground,
  'brand-vrn-light-gold': palette.metal,
  'highlight-accent': palette.accent,
  'highlight-accent-subtle': palette.accentSubtle,
  'highlight-accent-minimal': palette.accentMinimal,
  'highlight-brand': palette.primaryText,
  'highlight-brand-one': palette.accent,
  'highlight-bg': palette.accentMinimal,
  'border-default': palette.minimal,
  'border-moderate': palette.layerThree,
  'border-subtle': palette.layerTwo,
  // Some class tables name the layers without their family.
  'layer-one': palette.layerOne,
  'layer-two': palette.layerTwo,
  'layer-three': palette.layerThree,
});

const buildTable = (theme: ThemeKey): ThemeTable => {
  // The mode is read from the end of the theme's key, so a key that doesn't end in "dark" gets the
  // light status colours.
  const tokens = buildTokens(palettes[theme], getThemeMode(theme));
  // For vrn-light, 'fg-default' becomes '--color-fg-default' with '#0E1A15'. The token list strips
  // this same prefix again, so the two must change together.
  return { colors: Object.fromEntries(Object.entries(tokens).map(([token, value]) => [`--color-${token}`, value])) };
};

/** One table per theme; each names the same tokens. */
export const themeTables = Object.fromEntries(
  (Object.keys(palettes) as ThemeKey[]).map((theme) => [theme, buildTable(theme)]),
) as Record<ThemeKey, ThemeTable>;
