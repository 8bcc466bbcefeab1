/*
 * Lists the offers outside the app on which credits can be spent, with the words, pictures and
 * numbers that a card needs for each. Two small builders make the buttons, one for pages that need
 * a login and one for pages that explain the offer. A new offer is one more entry in the list, as
 * long as its pictures exist under the names it gives.
 */
import { getSettings } from '@varantis/core-buildtime-config';
import { operatorPage } from '@varantis/reward-center-data/routes';

import type { RewardsPicture } from './artwork';

interface ExperienceButton {
  text: string;
  /**
   * A function, so that settings are read when the address is needed and not when this module
   * loads.
   */
  url: () => string;
  /** For members who are logged in there. */
  isAuthenticated: boolean;
}

/**
 * The two numbers work apart from each other: the threshold decides whether a worth is shown, the
 * rate how much it is. With 2500 and 250, a balance of 2500 is the first to show one, and it comes
 * to 10 dollars.
 */
export interface RedeemExperience {
  /** Of the picture on the operator's site. */
  imageAssetUrlKey: string;
  /** The app's own, until that one is there. */
  localFallbackImageName: RewardsPicture;
  imageAlt: string;
  title: string;
  description: string;
  /** From so many credits on, the card says what they are worth there. */
  showRewardCreditsToCashThreshold: number;
  /** Credits for a dollar. */
  rewardCreditsToCashConversionRate: number;
  ctaButton: ExperienceButton;
  /**
   * May be left out, as the entry for jerseys does. The card then has the main button alone.
   */
  secondaryButton?: ExperienceButton;
}

/**
 * Takes a whole function, because an address needn't be an operator page: the `See` entry prefers
 * `loyaltyEventsUrl` from the settings and falls back when that is missing or empty.
 */
const forMembers = (text: string, url: () => string): ExperienceButton => ({ text, url, isAuthenticated: true });
const learnMore = (path: string): ExperienceButton => ({
  text: 'Learn More',
  url: () => operatorPage(path),
  isAuthenticated: false,
});

/** Where credits can be spent outside the app. */
export const varantisRewardsRedeemExperiences: readonly RedeemExperience[] = [
  {
    imageAssetUrlKey: 'REDEEM_STAY',
    localFallbackImageName: 'STAY',
    imageAlt: 'Redeem Stay',
    title: 'Stay',
    description: 'An iconic vacation awaits you.',
    showRewardCreditsToCashThreshold: 1000,
    rewardCreditsToCashConversionRate: 100,
    ctaButton: forMembers('Book', () => operatorPage('/book/?cetat=corvell&app=sportsbook')),
    secondaryButton: learnMore('/destinations?rd=newhome_stay'),
  },
  {
    imageAssetUrlKey: 'REDEEM_SEE',
    localFallbackImageName: 'SEE',
    imageAlt: 'Redeem See',
    title: 'See',
    description: 'Front-row nights, from residencies to championship fights.',
    showRewardCreditsToCashThreshold: 2500,
    rewardCreditsToCashConversionRate: 100,
    ctaButton: forMembers('Buy', () => getSettings().loyaltyEventsUrl || operatorPage('/myrewards/live-events')),
    secondaryButton: learnMore('/las-vegas/shows'),
  },
  {
    imageAssetUrlKey: 'REDEEM_EAT',
    localFallbackImageName: 'EAT',
    imageAlt: 'Redeem Eat',
    title: 'Eat',
    description: 'Your ultimate food experience begins.',
    showRewardCreditsToCashThreshold: 1000,
    rewardCreditsToCashConversionRate: 100,
    ctaButton: forMembers('Reserve', () => operatorPage('/las-vegas/restaurants?rd=newhome_eat')),
    secondaryButton: learnMore('/myrewards/earn-and-redeem/on-location'),
  },
  {
    imageAssetUrlKey: 'REDEEM_SHOP',
    localFallbackImageName: 'SHOP',
    imageAlt: 'Redeem Shop',
    title: 'Shop',
    description: 'Jerseys, caps and collectibles of the teams you follow.',
    showRewardCreditsToCashThreshold: 2500,
    rewardCreditsToCashConversionRate: 250,
    ctaButton: forMembers('Shop', () => operatorPage('/asp_net/universalpa.aspx?pkey=ASB')),
  },
];
