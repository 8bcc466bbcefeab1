import { getSettings, type BrandId } from '@varantis/core-buildtime-config';

/** A brand that is missing goes by its edition's display name. */
export const BRAND_DISPLAY_NAMES: Readonly<Partial<Record<BrandId, string>>> = {
  'varantis-sportsbook': 'Varantis Sportsbook',
  'varantis-mississippi': 'Varantis Sportsbook',
  'varantis-washington-orvanic': 'Varantis Sportsbook',
  'brockfield-nevada': 'Brockfield',
  'varantis-orlenza-online': 'Varantis Orlenza Online',
  'quenmark-online-casino': 'Quenmark Online Casino',
};

const mainReferralUrl = () => `${getSettings().mainWebOrigin}/sportsbook-and-casino/referral`;

/** The refer-a-friend pages; a brand that is missing has none. Getters, as the origins are settings. */
export const BRAND_REFERRAL_URLS: Readonly<Partial<Record<BrandId, string>>> = {
  get 'varantis-sportsbook'() {
    return mainReferralUrl();
  },
  get 'varantis-mississippi'() {
    return mainReferralUrl();
  },
  get 'varantis-washington-orvanic'() {
    return mainReferralUrl();
  },
  get 'brockfield-nevada'() {
    return `${getSettings().brockfieldWebOrigin}/us/nv/referral`;
  },
  get 'varantis-orlenza-online'() {
    return `${getSettings().casinoWebOrigin}/referral`;
  },
  get 'quenmark-online-casino'() {
    return `${getSettings().quenmarkWebOrigin}/referral`;
  },
};
