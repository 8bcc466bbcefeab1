/*
 * Holds the logos that a header shows when its caller gives none. useGlobalHeader looks them up by
 * the theme's dark form, in light themes too, and narrows the gap of 4 to 2 in windows below 360
 * points.
 */
import type { ThemeKey } from '../../../theme/themeKeys';
import type { LogoConfig, LogoIcon } from './types';

const goblet = 'brand_varantis_sportsbook_rewards_goblet_color';
const casino = 'brand_varantis_sportsbook_casino_color';
/**
 * Drawn at 40 in the wide layout and at sm in the mobile one.
 */
const responsibleGaming: LogoIcon = {
  name: 'brand_vrn_responsible_gaming_color',
  size: 40,
  mobileSize: 'sm',
  color: 'fg-global-white',
};

/**
 * With no mobileSize, the size of 120 holds in both layouts.
 */
const only = (name: string): LogoConfig => ({ icons: [{ name, size: 120 }], gap: 4 });
const withDivider = (...icons: LogoIcon[]): LogoConfig => ({ icons, gap: 4, showDivider: true });

/**
 * The Record type makes a theme without logos a compile error.
 */
export const themeLogoDefaults: Record<ThemeKey, LogoConfig> = {
  'vrn-dark': withDivider({ name: `${goblet}_onDark`, size: 180, mobileSize: '5xl' }, responsibleGaming),
  'vrn-light': withDivider(
    { name: `${goblet}_onLight`, size: 140 },
    { name: 'brand_vrn_responsible_gaming_color', size: 'xl' },
  ),
  'bq-dark': only('brand_bq_app_color'),
  'bq-light': only('brand_bq_app_color'),
  'vrn-orlenza-dark': withDivider(
    { name: 'brand_varantis_orlenza_color', size: 120, mobileSize: '5xl' },
    responsibleGaming,
  ),
  'vrn-orlenza-light': only(`${casino}_onLight`),
  'quenmark-dark': only(`${casino}_onDark`),
  'quenmark-light': only(`${casino}_onLight`),
};
