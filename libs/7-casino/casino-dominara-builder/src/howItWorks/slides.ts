/*
 * Holds the texts, links and animations of the how-it-works slides. The drawer steps through the
 * list by index and hands one entry at a time to the slide view, which calls its load().
 */
import type { AnimationDocument } from '@varantis/casino-ui/animation';

import type { NavDestination } from '../data/topics';

export interface Slide {
  /** Fetched when the slide is first shown. */
  load: () => Promise<AnimationDocument>;
  /**
   * Also the key of the slide's dot in the drawer, so no two slides may share one.
   */
  header: string;
  body: string;
  link?: { text: string; destination: NavDestination };
}

/**
 * Shown in this order. The drawer takes the first entry unchecked, so the list can't be empty.
 */
export const SlideContent: readonly Slide[] = [
  {
    // Imported inside the function, so the animations aren't fetched until a slide asks.
    load: async () => (await import('../animations/slides')).credits,
    header: 'Earn Tier Credits to Progress',
    body: 'Tier Credits are earned through eligible play and determine your Tier Status',
    link: { text: 'How to earn?', destination: 'navigateToLegacyRewards' },
  },
  {
    load: async () => (await import('../animations/slides')).rewards,
    header: 'Earn Rewards from your progress!',
    body: 'Fill your Progress Track to win amazing rewards all month long!',
  },
  {
    load: async () => (await import('../animations/slides')).boost,
    header: 'Grow your Boost % to win extra Reward Credits!',
    body: 'Fill your Progress Track to grow your Reward Credit Boost %. The higher your Boost %, the more Reward Credits you’ll earn when the month ends!',
    link: { text: 'What is a Reward Credit Boost %?', destination: 'navigateToRCBInfo' },
  },
  {
    load: async () => (await import('../animations/slides')).finish,
    header: 'Finish your Progress Track for a big reward!',
    body: 'Reach the end of the Progress Track for a final reward!',
  },
];
