import { type BrandId, getSettings } from '@varantis/core-buildtime-config';
import { observable } from '@varantis/state';

/** The page that tells the player how to update; empty until a check has found the app too old. */
export const forcedUpdateUrl = observable('');

export const forcedUpdateBrandKeys: Readonly<Record<BrandId, string>> = {
  'varantis-sportsbook': 'vrn',
  'varantis-mississippi': 'vrn-ms',
  'varantis-washington-orvanic': 'vrn-wa-ov',
  'brockfield-nevada': 'bq',
  'varantis-orlenza-online': 'vrn-casino',
  'quenmark-online-casino': 'quenmark',
  'varantis-poker': 'vrn-poker',
};

export function getForcedUpdateUrl(brand: BrandId, jurisdiction: string): string {
  const { mainWebOrigin, casinoWebOrigin, quenmarkWebOrigin, brockfieldWebOrigin } = getSettings();
  switch (forcedUpdateBrandKeys[brand]) {
    case 'vrn':
    case 'vrn-wa-ov':
    case 'vrn-ms':
      return `${mainWebOrigin}/sportsbook-and-casino/${jurisdiction}/app-update`;
    case 'vrn-casino':
      return `${casinoWebOrigin}/${jurisdiction}/app-update`;
    case 'quenmark':
      return `${quenmarkWebOrigin}/${jurisdiction}/app-update`;
    case 'bq':
      return `${brockfieldWebOrigin}/us/app-update`;
    default:
      return '';
  }
}

/** For brands without a page of their own. */
export const getDefaultUpdateUrl = (): string => getForcedUpdateUrl('varantis-sportsbook', 'nj');
