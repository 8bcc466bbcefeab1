/*
 * Picks the texts and settings of a brand and lays the changes of a jurisdiction over them. The
 * casino record is spread from the sportsbook's, so a field it does not replace follows any change
 * there. Records are shared between calls and must not be mutated.
 */
import { sportsbookConfig } from './sportsbookConfig';
import type { BrandConfig } from './types';

const { content } = sportsbookConfig;

/** The casinos have no bets to talk about. */
const casinoConfig: BrandConfig = {
  ...sportsbookConfig,
  splash: { showLaurel: false },
  content: {
    ...content,
    location: {
      ...content.location,
      body: 'We’re licensed state by state, so we need to know where you are before you can play.',
      access: {
        ...content.location.access,
        body: 'You’re welcome to look around. To play, we need to know where you are.',
      },
    },
    notifications: {
      ...content.notifications,
      title: 'Stay in the know',
      body: 'We’ll tell you when something about your account needs you.',
      examples: [
        { iconName: 'icon_ui_gift', text: 'Your reward has arrived' },
        { iconName: 'icon_ui_shield', text: 'New login to your account' },
      ],
    },
    stateSelector: { ...content.stateSelector, body: 'Games and promos depend on it.' },
  },
};

/** By the kit's brand key. */
const configs: Readonly<Record<string, BrandConfig>> = {
  vrn: sportsbookConfig,
  bq: { ...sportsbookConfig, splash: { showLaurel: false } },
  'vrn-orlenza': casinoConfig,
  quenmark: casinoConfig,
};

export function getBrandConfig(brandKey: string, jurisdictionCode: string | null): BrandConfig {
  // An unknown key gets the sportsbook's record. hasOwn keeps inherited names such as
  // `constructor` from counting as brands.
  const config = (Object.hasOwn(configs, brandKey) ? configs[brandKey] : undefined) ?? sportsbookConfig;
  const overrides = config.jurisdictionOverrides ?? {};
  const override =
    jurisdictionCode && Object.hasOwn(overrides, jurisdictionCode) ? overrides[jurisdictionCode] : undefined;
  // The shared record itself, not a copy, so its identity stays stable between calls.
  if (!override) return config;
  // The merge goes one level into each section: an override with only `location.body` keeps the
  // title, but one with `access` replaces that whole block, steps included.
  return {
    ...config,
    splash: { ...config.splash, ...override.splash },
    content: {
      ...config.content,
      location: { ...config.content.location, ...override.location },
      notifications: { ...config.content.notifications, ...override.notifications },
    },
  };
}
