import { _CASINO_STATES, allSportsbookJurisdictions, type CasinoState } from './jurisdictionCodes';

export type BrandCode = 'vrn' | 'bq' | 'vog' | 'qmk';

/** The apps in which casino games are offered, by the names under which the casino's services know them. */
export type CasinoBrandName = 'Varantis Orlenza Online' | 'Quenmark' | 'Meridane';

interface Edition {
  /** What it is, for whoever chooses one on the command line. */
  about: string;
  /** Why no release is made of it, as the end of a sentence. */
  unreleasable?: string;
  /** Nothing can be opened yet: there is only the entry in this table. */
  isOnlyPlanned?: true;
  brandCode: BrandCode;
  appName: string;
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
  defaultJurisdiction: string | null;
  /** Where casino games are offered beside or in place of the sportsbook. */
  casinoJurisdictions: readonly CasinoState[];
  /** The name that casino services are given, and that counts among the brands of a game. */
  casinoBrand: CasinoBrandName;
  /** The schemes whose links open the app. Pages that send a player back get the first. */
  customSchemes: readonly string[];
}

const TEST_CODES = ['dge', 'gli', 'rpt-dge', 'rpt-gli'];
// Mississippi and the partner casino's Washington are served by apps of their own.
const multiState = allSportsbookJurisdictions.filter((code) => ![...TEST_CODES, 'ms', 'wa-ov'].includes(code));

const sportsbook: Edition = {
  about: 'the multi-state sportsbook with casino',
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
  casinoJurisdictions: _CASINO_STATES,
  casinoBrand: 'Meridane',
  customSchemes: ['derovivizarezadu', 'varantissportsbook'],
};

const table = {
  'varantis-sportsbook': sportsbook,
  'varantis-mississippi': {
    ...sportsbook,
    about: 'the sportsbook of Mississippi',
    appName: 'Varantis Sportsbook Mississippi',
    bundleId: 'vuz.aduvoroderiziva.zizivevezu.zu',
    casinoBrand: 'Varantis Orlenza Online',
    availableJurisdictions: ['ms'],
    defaultJurisdiction: 'ms',
    casinoJurisdictions: [],
    customSchemes: ['derovivizarezaduzuv'],
  },
  'varantis-washington-orvanic': {
    ...sportsbook,
    about: 'the sportsbook of Washington, in one casino',
    appName: 'Varantis Sportsbook Washington',
    bundleId: 'vuz.aduvoroderiziva.zizivevezu.wa',
    casinoBrand: 'Varantis Orlenza Online',
    availableJurisdictions: ['wa-ov'],
    defaultJurisdiction: 'wa-ov',
    casinoJurisdictions: [],
    customSchemes: ['derovivizarezaduwa'],
  },
  'brockfield-nevada': {
    ...sportsbook,
    about: 'the sportsbook of Nevada, under a brand of its own',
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
    casinoBrand: 'Varantis Orlenza Online',
    availableJurisdictions: ['nv'],
    defaultJurisdiction: 'nv',
    casinoJurisdictions: [],
    customSchemes: ['brockfieldnv'],
  },
  'varantis-orlenza-online': {
    ...sportsbook,
    about: 'a casino without a sportsbook',
    unreleasable: 'its operator has to settle first what docs/before-a-release.md lists for the casino apps.',
    brandCode: 'vog',
    appName: 'Varantis Orlenza Online',
    bundleId: 'vuz.aduvoroderiziva.orlenza',
    brandName: 'Varantis Orlenza Online',
    brandDisplayName: 'Varantis Orlenza Online',
    casinoBrand: 'Varantis Orlenza Online',
    betCardLogoIcon: 'brand_varantis_orlenza_color',
    vuiTheme: 'vrn-orlenza-dark',
    vuiForceDarkTheme: 'vrn-orlenza-dark',
    vuiBrand: 'vrn-orlenza',
    isCasinoOnly: true,
    availableJurisdictions: _CASINO_STATES,
    customSchemes: ['orlenzaonline', 'varantisorlenzaonline'],
  },
  'quenmark-online-casino': {
    ...sportsbook,
    about: 'the other casino without a sportsbook',
    unreleasable: 'its operator has to settle first what docs/before-a-release.md lists for the casino apps.',
    brandCode: 'qmk',
    appName: 'Quenmark Online Casino',
    bundleId: 'vuz.aduvoroderiziva.quenmark',
    brandName: 'Quenmark Online Casino',
    brandDisplayName: 'Quenmark Online Casino',
    casinoBrand: 'Quenmark',
    shortBrandName: 'Quenmark',
    betCardLogoIcon: 'brand_quenmark_color',
    vuiTheme: 'quenmark-dark',
    vuiForceDarkTheme: 'quenmark-dark',
    vuiBrand: 'quenmark',
    isCasinoOnly: true,
    availableJurisdictions: _CASINO_STATES,
    customSchemes: ['quenmarkonline'],
  },
  'varantis-poker': {
    ...sportsbook,
    about: 'the poker app',
    unreleasable: 'it is licensed for poker, and still sells sports bets and casino games.',
    isOnlyPlanned: true,
    appName: 'Varantis Poker',
    bundleId: 'vuz.aduvoroderiziva.poker',
    brandName: 'Varantis Poker',
    brandDisplayName: 'Varantis Poker',
    availableJurisdictions: ['nj', 'pa', 'mi'],
    casinoJurisdictions: [],
    customSchemes: ['varantispoker'],
  },
} satisfies Record<string, Edition>;

export type BrandId = keyof typeof table;
export const editions: Record<BrandId, Edition> = table;
