/*
 * Picks a logo name by the build's brand and the colour mode. A brand without an entry in `logos`
 * gets the sportsbook pair, and every mode but 'dark' gets the light variant, so there is a name
 * for any input.
 */
import { getBrand } from '@varantis/core-buildtime-config';

export const LOGO_HEIGHT = 38;

const vogLogo = 'brand_vog-copy-logo';
const logos: Partial<Record<string, { dark: string; light: string }>> = {
  'brockfield-nevada': { dark: 'brand_brockfield_color_onDark', light: 'brand_brockfield_color_onLight' },
  'varantis-orlenza-online': { dark: vogLogo, light: vogLogo },
  'quenmark-online-casino': { dark: 'brand_quenmark_oc_color_onDark', light: 'brand_quenmark_oc_color_onLight' },
};
const sportsbook = {
  dark: 'brand_varantis-sportsbook-color_onDark',
  light: 'brand_varantis-sportsbook-color_onLight',
};

export const getBrandLogo = (mode: string): string =>
  (logos[getBrand()] ?? sportsbook)[mode === 'dark' ? 'dark' : 'light'];
