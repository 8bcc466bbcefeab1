/*
 * Holds the texts and switches of the start screens as plain data. Other records are spread from
 * this one, and getBrandConfig returns it for a brand key it does not know, so an edit here also
 * reaches other brands wherever they keep the field. Icons are given by name only. The overrides
 * at the end are keyed by jurisdiction code and are applied by getBrandConfig, not here.
 */
import type { BrandConfig, JurisdictionOverride } from './types';

/**
 * Only the body is named, so title, benefits and buttons stay as they are in the main record. The
 * codes `on` and `ab` share this one object, and a change to it shows in both. The text speaks of
 * betting and says “province” where the main record says “state”.
 */
const province: JurisdictionOverride = {
  location: {
    body: 'We’re licensed province by province, so we need to know where you are before you can bet.',
  },
};

/** The sportsbook's start, and that of every brand without one of its own. */
export const sportsbookConfig: BrandConfig = {
  splash: { showLaurel: true },
  bgToken: { darkVar: '--color-bg-base' },
  content: {
    network: {
      title: 'You’re offline',
      body: 'Check your Wi-Fi or mobile data. We’ll carry on by ourselves as soon as you’re back.',
      stillOffline: 'Still no connection. Let’s give it another moment.',
      action: 'Try Again',
      skip: 'Continue offline',
    },
    location: {
      title: 'Where are you playing?',
      body: 'We’re licensed state by state, so we need to know where you are before you can bet.',
      benefits: [
        { iconName: 'icon_ui_ticket', text: 'Brings up what’s on offer around you' },
        { iconName: 'icon_ui_lock', text: 'Used only while the app is open' },
      ],
      action: 'Share location',
      skip: 'Not now',
      access: {
        title: 'Location is off',
        body: 'You’re welcome to look around. To place a bet, we need to know where you are.',
        steps: [
          { iconName: 'icon_ui_settings', text: 'Open the settings of this app' },
          { iconName: 'icon_ui_location', text: 'Choose “Location”' },
          { iconName: 'icon_ui_checkmark', text: 'Allow it while you use the app' },
        ],
        action: 'Open settings',
        skip: 'Continue without location',
      },
    },
    notifications: {
      title: 'Know how it ended',
      body: 'We’ll tell you when a bet is settled and when something about your account needs you.',
      examples: [
        { iconName: 'icon_ui_trophy', text: 'Your bet is settled' },
        { iconName: 'icon_ui_shield', text: 'New login to your account' },
      ],
      benefits: [],
      action: 'Turn on notifications',
      skip: 'Not now',
    },
    bluetooth: {
      title: 'At the casino?',
      body: 'Bluetooth tells us which partner casino you’re in, so you can register on the spot.',
      action: 'Allow Bluetooth',
      skip: 'Not now',
    },
    stateSelector: {
      title: 'Where do you play?',
      body: 'Sports, odds and promos depend on it.',
      search: 'Search states and provinces',
      noMatch: 'We aren’t there yet.',
      action: 'Continue',
      skip: 'Mine isn’t listed',
    },
  },
  jurisdictionOverrides: { on: province, ab: province },
};
