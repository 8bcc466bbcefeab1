import type { RewardsCenterInfoSchema, StaticBannersSchema } from '@varantis/reward-center-data/information';
import type { z } from 'zod';
import type { Art } from './drawPromotion';

/** What the casino's editors explain: longer articles, and banners that only lead somewhere. */
interface Article {
  uid: string;
  slug: string;
  title: string;
  shortTitle: string;
  description: string;
  art: Art;
}

const ARTICLES: readonly Article[] = [
  {
    uid: 'blt1f6c83e5a9d07b42',
    slug: 'how-wagering-works',
    title: 'How Wagering Works',
    shortTitle: 'From bonus money to cash, step by step.',
    description: 'Bonus money turns into cash once you have played it through. Your progress shows on each bonus.',
    art: { kicker: 'Casino', words: ['Play it', 'through'], motif: 'wheel', colors: 'berry' },
  },
  {
    uid: 'blt58d0b7e2c4f9a316',
    slug: 'bonus-spins-explained',
    title: 'Bonus Spins Explained',
    shortTitle: 'What a spin is worth, and where it counts.',
    description: 'Bonus spins are played at a fixed stake on the games that they were given for.',
    art: { kicker: 'Casino', words: ['Bonus', 'spins'], motif: 'coins', colors: 'night' },
  },
];

const BANNERS: readonly Article[] = [
  {
    uid: 'bltc24a9f6d1e8b7305',
    slug: 'play-at-your-pace',
    title: 'Play at Your Pace',
    shortTitle: 'Limits and breaks that you set yourself.',
    description: 'Set limits for deposits, losses and time in your account, whenever you like.',
    art: { kicker: 'Responsible gaming', words: ['At your', 'pace'], motif: 'clock', colors: 'forest' },
  },
];

export const findArticle = (uid: string): Article | undefined =>
  [...ARTICLES, ...BANNERS].find((article) => article.uid === uid);

const record = ({ art: _art, ...article }: Article, priority: number, pictures: string) => ({
  ...article,
  bannerImage: `${pictures}/${article.uid}`,
  priority,
  type: 'INFO',
  cta: null,
});

export const informationRecords = (pictures: string): z.input<typeof RewardsCenterInfoSchema> =>
  ARTICLES.map((article, index) => record(article, index + 1, pictures));

export const bannerRecords = (pictures: string): z.input<typeof StaticBannersSchema> =>
  BANNERS.map((article, index) => record(article, 10 + index, pictures));
