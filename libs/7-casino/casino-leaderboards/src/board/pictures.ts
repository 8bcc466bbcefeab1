import type { ImageSource } from 'expo-image';

/** Behind the summary of a board. */
export const leaderboardBannerBackground: ImageSource = require('../../assets/leaderboard-background.webp');
export const leaderboardBannerResizeMode = 'cover';

export const pillars: Readonly<Record<number, ImageSource>> = {
  1: require('../../assets/pillar_gold.webp'),
  2: require('../../assets/pillar_silver.webp'),
  3: require('../../assets/pillar_bronze.webp'),
};

/** Behind the podium: a surface, and rays over it. */
export const takeover: readonly ImageSource[] = [
  require('../../assets/bg-takeover.webp'),
  require('../../assets/pattern-takeover.webp'),
];
