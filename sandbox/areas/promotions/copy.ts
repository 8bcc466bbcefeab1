/*
 * Holds the written side of the promotions: titles, explanations, terms, and what to draw for
 * each. The entries are grouped into sports, games and answers and joined with a single referral
 * entry into PROMOTIONS. An entry with a campaignId belongs to a campaign, whose progress is
 * tracked elsewhere; the others are text alone. Nothing here is computed from the amounts in the
 * texts, so they have to be kept in step with the campaigns by hand.
 */
import type { Art } from './drawPromotion';

/** What editors wrote about a promotion. */
export interface Copy {
  /** As the content service names its entries. */
  uid: string;
  /**
   * The v4 promo route goes by this when the query has no uid. It filters, so two copies with one
   * slug would both be returned.
   */
  slug: string;
  /**
   * Set on each entry by hand, except for 'faq', which the helper faq fills in. The array that an
   * entry stands in has no influence on it.
   */
  vertical: 'sports' | 'registration' | 'referral' | 'games' | 'faq';
  /**
   * May be shorter than name: "Hoops Club: 500 Reward Credits" goes with the name "Hoops Club: 3
   * Bets, 500 Reward Credits". Both are needed even where they are equal.
   */
  title: string;
  name: string;
  about: string;
  /**
   * Must equal the id of a campaign, since the campaign route collects its entries by comparing
   * the two. It can differ from the slug: 'top-up-50-get-10' belongs to 'top-up-50'.
   */
  campaignId?: string;
  /**
   * Left out where there is nothing to press, as for the Hoops Club, which needs no opt-in. The
   * link is given only where the button leads to a fixed page, as with the football games.
   */
  cta?: { text: string; link?: string };
  gameProvider?: string;
  /**
   * Keeps the copy out of the v5 list. The v4 list and the lookups of a single promotion don't
   * check it in their routes.
   */
  isHidden?: boolean;
  /**
   * Has the same effect on the v5 list as isHidden. It is a plain flag, not worked out from a
   * date, so someone has to set it when a promotion is over.
   */
  hasEnded?: boolean;
  /**
   * Describes a picture that drawPromotion makes on request, so a new promotion needs no image
   * file.
   */
  art: Art;
  /**
   * One string for each paragraph or step. Some contain strong tags, so write them as markup, not
   * as plain text.
   */
  howItWorks: readonly string[];
  /**
   * The hidden, the ended and the FAQ entries do without.
   */
  terms?: readonly string[];
}

/**
 * Opens each list of terms below, as HELP closes it. A new list should keep to that order.
 */
const AGE = 'Must be 21 or older and physically present where the offer is made.';
/**
 * For promotions that pay out a Bonus Bet. As an example, a $5 Bonus Bet that wins at +100 pays
 * $5, not $10. The FAQ on Bonus Bets states the same 7 days and the same rule, so change both
 * together.
 */
const BONUS_BETS =
  'Bonus Bets expire 7 days after they are issued. A winning Bonus Bet pays the winnings only, not the Bonus Bet itself.';
/**
 * Stands in the terms of the four promotions that have a campaign.
 */
const ONE_EACH = 'Once per customer. It has no cash value and can’t be given to anybody else.';
const HELP = 'Gambling problem? Help is free, and there at any hour: see Responsible Gaming in your account.';

/**
 * An offer's amounts are repeated in title, name, art and howItWorks, and often in the slug. If
 * $10 became $20 in the first entry, each of those would need the change, and so would the
 * campaign behind it.
 */
const sports: Copy[] = [
  {
    uid: 'blt7a10c5d2e9f40b61',
    slug: 'bet-10-get-5',
    vertical: 'sports',
    title: 'Bet $10, Get a $5 Bonus Bet',
    name: 'Bet $10, Get a $5 Bonus Bet',
    about: 'Any sport, any odds. Opt in, place your bet, and your Bonus Bet is ready.',
    campaignId: 'bet-10-get-5',
    cta: { text: 'Opt In' },
    art: { kicker: 'Any sport, any odds', words: ['Bet $10', 'Get $5'], motif: 'basketball', colors: 'sunset' },
    howItWorks: [
      'Opt in, then place one bet of $10 or more with cash on any sport.',
      'Your $5 Bonus Bet is in your betslip as soon as the bet is placed, whether it wins or not.',
    ],
    terms: [AGE, 'Bets placed with Bonus Bets or Reward Credits don’t count.', BONUS_BETS, ONE_EACH, HELP],
  },
  {
    uid: 'blt3e81f7b04c2d95a8',
    slug: 'weekly-boost',
    vertical: 'sports',
    title: '25% Profit Boost',
    name: 'Your Weekly 25% Profit Boost',
    about: 'Pick the bet you like best, and take a quarter more profit home.',
    campaignId: 'weekly-boost',
    cta: { text: 'Opt In' },
    art: { kicker: 'Yours this week', words: ['25%', 'More profit'], motif: 'boost', colors: 'ocean' },
    howItWorks: [
      'Opt in, and the boost is in your betslip at once.',
      'Choose it before you place your bet. It adds 25% to the profit on up to $50 of your stake.',
    ],
    terms: [AGE, 'The boost expires 7 days after you opt in. One boost per bet.', ONE_EACH, HELP],
  },
  {
    uid: 'blt90d2a6e3f18b7c54',
    slug: 'top-up-50-get-10',
    vertical: 'sports',
    title: 'Top Up $50, Get a $10 Bonus Bet',
    name: 'Top Up $50, Get a $10 Bonus Bet',
    about: 'Make a deposit of $50 or more, and we add a Bonus Bet.',
    campaignId: 'top-up-50',
    cta: { text: '' },
    art: { kicker: 'With your next deposit', words: ['$10', 'Bonus Bet'], motif: 'coins', colors: 'forest' },
    howItWorks: [
      'Opt in, then deposit $50 or more in one payment.',
      'Your $10 Bonus Bet is in your betslip as soon as your deposit has arrived.',
    ],
    terms: [AGE, 'Deposits made before you opted in don’t count.', BONUS_BETS, ONE_EACH, HELP],
  },
  {
    uid: 'bltc6f4b9178ea3d20e',
    slug: 'hoops-club',
    vertical: 'sports',
    title: 'Hoops Club: 500 Reward Credits',
    name: 'Hoops Club: 3 Bets, 500 Reward Credits',
    about: 'Three basketball bets of $5 or more earn you 500 Reward Credits. No need to opt in.',
    campaignId: 'hoops-club',
    art: { kicker: 'Hoops Club', words: ['3 bets', '500 credits'], motif: 'hoop', colors: 'berry' },
    howItWorks: [
      'Place three basketball bets of $5 or more with cash.',
      'Your 500 Reward Credits are in your account with the third bet. They are worth $5.',
    ],
    terms: [AGE, '100 Reward Credits are worth $1. They have no cash value.', ONE_EACH, HELP],
  },
  {
    uid: 'blt15b8e0c97f6a3d42',
    slug: 'touchdown-season',
    vertical: 'sports',
    title: 'Football Is Back',
    name: 'Every Down, Every Drive, Live',
    about: 'Spreads, totals and hundreds of player props, before and during the game.',
    cta: { text: 'See the Games', link: '/sport/americanfootball' },
    art: { kicker: 'Live from kickoff', words: ['Football', 'is back'], motif: 'football', colors: 'night' },
    howItWorks: [
      'Open a game and follow it drive by drive. Odds move with the play, and most bets can be cashed out early.',
    ],
    terms: [AGE, HELP],
  },
  {
    uid: 'blt4d7c2f9a0b3e8165',
    slug: 'box-seat-weekend',
    vertical: 'sports',
    title: 'Box Seat Weekend',
    name: 'Your Box Seat Weekend',
    about: 'Two seats in the club box. For invited guests.',
    isHidden: true,
    art: { kicker: 'By invitation', words: ['Box seat', 'weekend'], motif: 'ticket', colors: 'night' },
    howItWorks: ['Your host gets in touch with you to arrange everything.'],
  },
  {
    uid: 'blt8a2e6d1c5f9b7034',
    slug: 'opening-week',
    vertical: 'sports',
    title: 'Opening Week',
    name: 'Opening Week Boost',
    about: 'A boost for the first week of the season.',
    hasEnded: true,
    art: { kicker: 'First week', words: ['Opening', 'week'], motif: 'boost', colors: 'sunset' },
    howItWorks: ['This promotion has ended.'],
  },
];

/**
 * These have no campaignId, so the campaign route never lists them; gameProvider names who runs
 * the game instead. Their slugs are written with underscores, unlike the hyphens elsewhere, and
 * must be matched exactly.
 */
const games: Copy[] = [
  {
    uid: 'bltb31d5e8f7c60a294',
    slug: 'spin_to_win',
    vertical: 'games',
    title: 'Spin to Win',
    name: 'Spin to Win',
    about: 'Spin the wheel for free, and get a pick for your next bet.',
    cta: { text: 'Play Now' },
    gameProvider: 'LOW6',
    art: { kicker: 'Free every day', words: ['Spin', 'to win'], motif: 'wheel', colors: 'berry' },
    howItWorks: ['Open the game and spin the wheel. The pick it stops at is one press from your betslip.'],
    terms: [AGE, 'The odds may change until you place your bet.', HELP],
  },
  {
    uid: 'blte07a9c4b26d8f513',
    slug: 'daily_swing',
    vertical: 'games',
    title: 'Daily Swing',
    name: 'Daily Swing',
    about: 'Pick today’s winners for free, and put your picks on your betslip.',
    cta: { text: 'Play Now' },
    gameProvider: 'LOW6',
    art: { kicker: 'Free to play', words: ['Daily', 'swing'], motif: 'trophy', colors: 'forest' },
    howItWorks: ['Choose who wins today’s games. It costs nothing, and your picks are one press from your betslip.'],
    terms: [AGE, 'The odds may change until you place your bet.', HELP],
  },
];

/**
 * Fills in what the answers have in common and puts "FAQ: " before the name to make the title, as
 * in "FAQ: How Bonus Bets Work". The first four arguments are all strings, so the compiler won't
 * notice if two are swapped. There is no way to pass a campaign, a button or terms.
 */
const faq = (uid: string, slug: string, name: string, about: string, art: Art, howItWorks: string[]): Copy => ({
  uid,
  slug,
  vertical: 'faq',
  title: `FAQ: ${name}`,
  name,
  about,
  art,
  howItWorks,
});

/**
 * The sums in these texts agree with the offers above. A 25% boost turns a profit of $20 into 20 ×
 * 1.25 = $25, and at 100 credits to the dollar the Hoops Club's 500 credits are worth $5.
 */
const answers: Copy[] = [
  faq(
    'blt2c9f8b7e51d0a463',
    'how-bonus-bets-work',
    'How Bonus Bets Work',
    'Where to find them, how to use them, and what a win pays.',
    { kicker: 'Good to know', words: ['Bonus', 'bets'], motif: 'ticket', colors: 'forest' },
    [
      'A Bonus Bet takes the place of your own money. Add a selection, open <strong>Bonuses</strong> in your betslip and choose it.',
      'If it wins, you keep the winnings. The Bonus Bet itself is not paid out: a $10 Bonus Bet at +100 pays $10.',
      'Each Bonus Bet is used in one go, and expires 7 days after you got it.',
    ],
  ),
  faq(
    'blt6e40d3a9c7b18f25',
    'profit-boosts-explained',
    'Profit Boosts Explained',
    'What is boosted, by how much, and up to which stake.',
    { kicker: 'Good to know', words: ['Profit', 'boosts'], motif: 'boost', colors: 'ocean' },
    [
      'A profit boost raises what you win, not what you stake. With a 25% boost, a profit of $20 becomes $25.',
      'Your betslip shows the boosted payout before you place the bet. Only part of a large stake is boosted.',
    ],
  ),
  faq(
    'blt07b5c1f8e2d694a3',
    'what-are-reward-credits',
    'What Are Reward Credits?',
    'How you earn them, what they are worth, and how to spend them.',
    { kicker: 'Varantis Rewards', words: ['Reward', 'credits'], motif: 'coins', colors: 'sunset' },
    [
      'You earn Reward Credits with every cash bet that is settled. 100 Reward Credits are worth $1.',
      'Pay for a bet with them, or turn them into something else in the rewards shop.',
    ],
  ),
  faq(
    'bltf48a2d6b90c7e351',
    'how-to-opt-in',
    'Do I Have to Opt In?',
    'Some promotions start by themselves; for others, one press does it.',
    { kicker: 'Promotions', words: ['Opting', 'in'], motif: 'check', colors: 'berry' },
    [
      'If a promotion shows <strong>Opt In</strong>, press it first: bets and deposits made before don’t count.',
      'Open a promotion at any time to see what you have done, and what is left to do.',
    ],
  ),
  faq(
    'blt93c7e5a1d8f20b46',
    'when-bonuses-expire',
    'When Do Bonuses Expire?',
    'Your bonuses show how long they last. Most of them last a week.',
    { kicker: 'Good to know', words: ['Use it', 'in time'], motif: 'clock', colors: 'night' },
    [
      'Each bonus shows how long it can still be used. The next to expire comes first.',
      'A bonus that has expired can’t be brought back.',
    ],
  ),
];

/**
 * Sports come first, then the referral, the games and the answers. A uid must be unique across all
 * of them: the v5 and picture routes take the first match, and a second copy with the same uid
 * would never be shown there.
 */
export const PROMOTIONS: readonly Copy[] = [
  ...sports,
  {
    uid: 'blta5d9f3c82b7e1064',
    slug: 'spread-the-word',
    vertical: 'referral',
    title: 'Bring a Friend',
    name: 'Bring a Friend',
    about: 'Good company makes a better game, and a bonus for both of you.',
    cta: { text: 'Invite Friends' },
    art: { kicker: 'Better together', words: ['Bring', 'a friend'], motif: 'friends', colors: 'ocean' },
    howItWorks: ['Share your link. When your friend has joined and placed a first bet, you both get a bonus.'],
    terms: [AGE, HELP],
  },
  ...games,
  ...answers,
];
