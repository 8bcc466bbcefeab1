/*
 * Brings together the addresses, platform key and colours that the outage code needs for the
 * current brand. All of them are getters, so settings and brand are read at each use and not
 * frozen when the module loads; tests that change the settings rely on that.
 */
import { getBrand, getSettings } from '@varantis/core-buildtime-config';

export interface OutageStyle {
  messageColor: string;
  bodyTextColor: string;
  linkColor: string;
  disclaimerTextColor: string;
  backgroundColor: string;
  messageUppercase: boolean;
  messageFontSize: number;
  messageLineHeight: number;
}

/**
 * Serves both as the fallback and as the base that the brands below spread and override.
 */
const sportsbook: OutageStyle = {
  messageColor: '#786847',
  bodyTextColor: '#343840',
  linkColor: '#786847',
  disclaimerTextColor: '#343840',
  backgroundColor: '#ffffff',
  messageUppercase: true,
  messageFontSize: 32,
  messageLineHeight: 36,
};

/**
 * `brockfield-nevada` changes the message colour alone, so its links keep the sportsbook's.
 */
const styles: Readonly<Record<string, OutageStyle>> = {
  'brockfield-nevada': { ...sportsbook, messageColor: '#171945' },
  'quenmark-online-casino': {
    ...sportsbook,
    messageColor: '#ffffff',
    bodyTextColor: '#ffffff',
    linkColor: '#ffffff',
    disclaimerTextColor: '#ffffff',
    backgroundColor: '#1a1a1a',
    messageFontSize: 20,
    messageLineHeight: 28,
  },
};

/** Where this edition asks about outages, and how its outage screen looks. */
export const splashOutageConfig = {
  get splashApiBaseUrl(): string {
    return getSettings().splashApiBaseUrl;
  },
  /** The key under which an outage document speaks to this kind of app. */
  get splashPlatform(): string {
    const settings = getSettings();
    const brand = getBrand();
    if (brand === 'varantis-orlenza-online') return settings.splashPlatformCasino;
    return brand === 'quenmark-online-casino' ? settings.splashPlatformQuenmark : settings.splashPlatform;
  },
  get style(): OutageStyle {
    // A brand without an entry gets the sportsbook style.
    return styles[getBrand()] ?? sportsbook;
  },
};
