/*
 * Describes the apps that are built from this code: their names, identifiers, looks and the places
 * they serve. `sportsbook` is the base, and the other editions spread it and then override what
 * differs, so a field that an edition leaves out silently takes the sportsbook's value. The record
 * is keyed by `BrandId`, so a new brand doesn't compile until it has an entry.
 */
import type { BrandId } from '../settings/types';
import { allSportsbookJurisdictions } from './jurisdictionCodes';

export type BrandCode = 'vrn' | 'bq' | 'vog' | 'qmk';

export interface Edition {
  /**
   * Doesn't identify an edition: the Mississippi, Washington and poker apps share 'vrn' with the
   * main sportsbook.
   */
  brandCode: BrandCode;
  appName: string;
  /**
   * Differs in each edition, as `customScheme` does, so that the apps can be installed side by
   * side and a link opens the right one.
   */
  bundleId: string;
  brandName: string;
  brandDisplayName: string;
  shortBrandName: string;
  primaryBrandColor: string;
  betCardLogoIcon: string;
  /** The kit's themes. Equal names offer the dark one alone. */
  vuiTheme: string;
  vuiForceDarkTheme: string;
  vuiBrand: string;
  isCasinoOnly: boolean;
  availableJurisdictions: readonly string[];
  /**
   * Null where the edition serves several places and none is assumed; the editions for a single
   * place name it here.
   */
  defaultJurisdiction: string | null;
  /** Where casino games are offered beside or in place of the sportsbook. */
  casinoJurisdictions: readonly string[];
  customScheme: string;
}

/**
 * Kept out of `multiState` below. A code added to `allSportsbookJurisdictions` reaches the main
 * sportsbook by itself unless that filter excludes it.
 */
const TEST_CODES = ['dge', 'gli', 'rpt-dge', 'rpt-gli'];
/**
 * Used twice over: as the places where the main sportsbook offers casino games, and as all the
 * places that the two casino-only editions serve. A code added here therefore opens in three apps.
 */
const CASINO = ['nj', 'pa', 'mi', 'wv', 'on'];
// Mississippi and the partner casino's Washington are served by apps of their own.
const multiState = allSportsbookJurisdictions.filter((code) => ![...TEST_CODES, 'ms', 'wa-ov'].includes(code));

/**
 * An edition without casino games has to set `casinoJurisdictions` to an empty list, as the poker
 * one does, or it inherits `CASINO` from here.
 */
const sportsbook: Edition = {
  brandCode: 'vrn',
  appName: 'Varantis Sportsbook',
  bundleId: 'vuz.aduvoroderiziva.zizivevezu',
  brandName: 'Varantis Sportsbook',
  brandDisplayName: 'Varantis Sportsbook',
  shortBrandName: 'Varantis',
  primaryBrandColor: '#000000',
  betCardLogoIcon: 'brand_varantis_sportsbook_color',
  vuiTheme: 'vrn-light',
  vuiForceDarkTheme: 'vrn-dark',
  vuiBrand: 'vrn',
  isCasinoOnly: false,
  availableJurisdictions: multiState,
  defaultJurisdiction: null,
  casinoJurisdictions: CASINO,
  customScheme: 'derovivizarezadu',
};

/**
 * The spread must come first in each entry, since later fields win. Mississippi, for example,
 * keeps the sportsbook's brand name, colour and themes and changes its app name, identifiers and
 * places, while the Orlenza edition still takes 'Varantis' as its short name from the base.
 */
export const editions: Record<BrandId, Edition> = {
  'varantis-sportsbook': sportsbook,
  'varantis-mississippi': {
    ...sportsbook,
    appName: 'Varantis Sportsbook Mississippi',
    bundleId: 'vuz.aduvoroderiziva.zizivevezu.zu',
    availableJurisdictions: ['ms'],
    defaultJurisdiction: 'ms',
    casinoJurisdictions: [],
    customScheme: 'derovivizarezaduzuv',
  },
  'varantis-washington-orvanic': {
    ...sportsbook,
    appName: 'Varantis Sportsbook Washington',
    bundleId: 'vuz.aduvoroderiziva.zizivevezu.wa',
    availableJurisdictions: ['wa-ov'],
    defaultJurisdiction: 'wa-ov',
    casinoJurisdictions: [],
    customScheme: 'derovivizarezaduwa',
  },
  'brockfield-nevada': {
    ...sportsbook,
    brandCode: 'bq',
    appName: 'Brockfield Sportsbook',
    bundleId: 'vuz.aduvoroderiziva.brockfield',
    brandName: 'Brockfield Sportsbook',
    brandDisplayName: 'Brockfield Sportsbook',
    shortBrandName: 'Brockfield',
    betCardLogoIcon: 'brand_brockfield_color',
    vuiTheme: 'bq-light',
    vuiForceDarkTheme: 'bq-dark',
    vuiBrand: 'bq',
    availableJurisdictions: ['nv'],
    defaultJurisdiction: 'nv',
    casinoJurisdictions: [],
    customScheme: 'brockfieldnv',
  },
  'varantis-orlenza-online': {
    ...sportsbook,
    brandCode: 'vog',
    appName: 'Varantis Orlenza Online',
    bundleId: 'vuz.aduvoroderiziva.orlenza',
    brandName: 'Varantis Orlenza Online',
    brandDisplayName: 'Varantis Orlenza Online',
    betCardLogoIcon: 'brand_varantis_orlenza_color',
    vuiTheme: 'vrn-orlenza-dark',
    vuiForceDarkTheme: 'vrn-orlenza-dark',
    vuiBrand: 'vrn-orlenza',
    isCasinoOnly: true,
    availableJurisdictions: CASINO,
    customScheme: 'orlenzaonline',
  },
  'quenmark-online-casino': {
    ...sportsbook,
    brandCode: 'qmk',
    appName: 'Quenmark Online Casino',
    bundleId: 'vuz.aduvoroderiziva.quenmark',
    brandName: 'Quenmark Online Casino',
    brandDisplayName: 'Quenmark Online Casino',
    shortBrandName: 'Quenmark',
    betCardLogoIcon: 'brand_quenmark_color',
    vuiTheme: 'quenmark-dark',
    vuiForceDarkTheme: 'quenmark-dark',
    vuiBrand: 'quenmark',
    isCasinoOnly: true,
    availableJurisdictions: CASINO,
    customScheme: 'quenmarkonline',
  },
  'varantis-poker': {
    ...sportsbook,
    appName: 'Varantis Poker',
    bundleId: 'vuz.aduvoroderiziva.poker',
    brandName: 'Varantis Poker',
    brandDisplayName: 'Varantis Poker',
    availableJurisdictions: ['nj', 'pa', 'mi'],
    casinoJurisdictions: [],
    customScheme: 'varantispoker',
  },
};
