/*
 * Holds the casino's explanatory articles and turns them into the shapes that the rewards center
 * reads. One shared step builds the fields that the list and the single page have in common; the
 * list adds a priority, the page adds the full text. Pictures are not stored: a record carries an
 * address, and the article's art is drawn when that address is requested.
 */
import type { RawPromoDetailSchema } from '@varantis/casino-promos/records';
import type { RewardsCenterInfoSchema } from '@varantis/reward-center-data/information';
import type { z } from 'zod';
import type { Art } from './drawPromotion';

/** What the casino's editors explain. */
interface Article {
  uid: string;
  slug: string;
  title: string;
  shortTitle: string;
  description: string;
  /** What its page says besides. */
  text: readonly string[];
  /**
   * Stays on this side: record leaves it out, and the article picture route draws from it.
   */
  art: Art;
}

/**
 * The order matters, since informationRecords derives each priority from it. A uid must be unique,
 * because findArticle returns the first match.
 */
const ARTICLES: readonly Article[] = [
  {
    uid: 'blt1f6c83e5a9d07b42',
    slug: 'how-wagering-works',
    title: 'How Wagering Works',
    shortTitle: 'From bonus money to cash, step by step.',
    description: 'Bonus money turns into cash once you have played it through. Your progress shows on each bonus.',
    text: [
      'Slots count in full, tables for a fifth and live tables for a tenth of what you stake.',
      'Your own money is always played first. Cancel a bonus, and what is left of it stays yours.',
    ],
    art: { kicker: 'Casino', words: ['Play it', 'through'], motif: 'wheel', colors: 'berry' },
  },
  {
    uid: 'blt58d0b7e2c4f9a316',
    slug: 'bonus-spins-explained',
    title: 'Bonus Spins Explained',
    shortTitle: 'What a spin is worth, and where it counts.',
    description: 'Bonus spins are played at a fixed stake on the games that they were given for.',
    text: [
      'Open the game, and the spins are there. What they win is yours, as the bonus says.',
      'They end with their bonus: the time that is left shows under Bonuses.',
    ],
    art: { kicker: 'Casino', words: ['Bonus', 'spins'], motif: 'coins', colors: 'night' },
  },
];

/**
 * Gives undefined for an unknown value, which the picture route turns into a 404.
 */
export const findArticle = (by: 'id' | 'slug', value: string): Article | undefined =>
  ARTICLES.find(({ uid, slug }) => (by === 'id' ? uid : slug) === value);

/**
 * Takes art and text out by destructuring and copies the rest. The banner's address ends in the
 * uid, the same value that the picture route looks up.
 */
const record = ({ art: _art, text: _text, ...article }: Article, pictures: string) => ({
  ...article,
  bannerImage: `${pictures}/${article.uid}`,
  type: 'INFO',
  cta: null,
});

/**
 * Priorities count from 1 in array order: the article on wagering gets 1, the one on spins 2.
 */
export const informationRecords = (pictures: string): z.input<typeof RewardsCenterInfoSchema> =>
  ARTICLES.map((article, index) => ({ ...record(article, pictures), priority: index + 1 }));

/** The page of one, in the form of a promotion's. */
export const articlePageOf = (article: Article, pictures: string): z.input<typeof RawPromoDetailSchema> => ({
  ...record(article, pictures),
  bonusConfigurationId: article.uid,
  description: [article.description, ...article.text].map((paragraph) => `<p>${paragraph}</p>`).join(''),
});
