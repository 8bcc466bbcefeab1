/** What editors wrote about each welcome offer, by its id. */
export interface OfferCopy {
  /**
   * drawOffer puts this into SVG markup as it stands for the tile and panel, so it must hold no
   * bare & or <. Each word should also fit a line of 14 characters.
   */
  headline: string;
  subHeadline: string;
  card: string;
  /**
   * The first step must be the sign-up, because campaignRecord cuts it off for players who already
   * have an account.
   */
  steps: readonly (readonly [title: string, body: string])[];
  terms: readonly string[];
  /**
   * Picks both the drawing and the colours in drawOffer, so a new value needs an entry in motifs
   * and in COLORS there.
   */
  motif: 'floodlights' | 'boost' | 'coins' | 'club';
}

const ELIGIBLE = 'New customers only. Must be 21 or older and physically present where the offer is made.';
const ONE_EACH = 'One welcome offer per customer. It can’t be combined with another one, exchanged or withdrawn.';
/**
 * Belongs in the terms of offers that pay in Bonus Bets. By this rule a $10 Bonus Bet won at even
 * odds pays $10, not $20.
 */
const BONUS_BETS =
  'Bonus Bets expire 7 days after they are issued. A winning Bonus Bet pays the winnings only, not the Bonus Bet itself.';
const HELP = 'Gambling problem? Help is free, and there at any hour: see Responsible Gaming in your account.';

/**
 * The $10 and the 7 days are plain words, while content.ts sends LEAST_DEPOSIT_DOLLARS and
 * DAYS_TO_CLAIM as numbers, so a change to either has to be made here too. canadian-welcome turns
 * the amount into C$10 with a replace that changes only the first dollar sign, which is enough as
 * long as there is one.
 */
const FIRST_BET =
  'Deposit $10 or more and place your first bet within 7 days of signing up. A first bet with another bonus or with Reward Credits doesn’t count.';

/**
 * Stands in for FIRST_BET where a game, not a bet, earns the offer.
 */
const FIRST_GAME = 'Deposit $10 or more and play your first game for cash within 7 days of signing up.';

const MEMBERS = 'Reward Credits are for members of Varantis Rewards. Joining is free.';
/**
 * The subheadlines follow this rate: 5,000 credits are called worth $50, and 2,000 worth $20.
 */
const CREDITS_ARE_WORTH = '100 Reward Credits are worth $1. They have no cash value.';
/**
 * Without as const this would be an array of strings of any length, which doesn't fit the pair of
 * title and body that steps asks for.
 */
const JOIN_REWARDS = [
  'Join Varantis Rewards',
  'It is free, and your Reward Credits need it. Join as you sign up, or later in your account.',
] as const;

/**
 * Opens the steps of each offer, as campaignRecord relies on.
 */
const confirm = ['Create your account', 'Sign up and confirm who you are. It takes about three minutes.'] as const;
/**
 * Names the amount in dollars, so canadian-welcome writes this step out for itself.
 */
const deposit = ['Make your first deposit', 'Add $10 or more to your account, in any way you like.'] as const;

/**
 * The keys must match the ids of the welcome offers and are also part of the picture addresses. An
 * offer without an entry is left out of the campaign list and answered with 404 when asked for by
 * code. Headline, card and steps each spell out the sums, so they have to be changed together:
 * five bets of $10 make the $50 of mississippi-welcome.
 */
export const offerCopy: Readonly<Record<string, OfferCopy>> = {
  'mississippi-welcome': {
    headline: 'Get $50 in Bonus Bets',
    subHeadline: 'Five $10 bets, on us',
    card: '$50 in Bonus Bets',
    steps: [
      confirm,
      deposit,
      [
        'Place your first bet',
        'Any sport, any odds. Five Bonus Bets of $10 each are yours at once, whether it wins or not.',
      ],
    ],
    terms: [ELIGIBLE, FIRST_BET, BONUS_BETS, ONE_EACH, HELP],
    motif: 'floodlights',
  },
  'garden-state-welcome': {
    headline: 'Get $100 in Bonus Bets',
    subHeadline: 'Four $25 bets, on us',
    card: '$100 in Bonus Bets',
    steps: [
      confirm,
      deposit,
      [
        'Place your first bet',
        'Any sport, any odds. Four Bonus Bets of $25 each are yours at once, whether it wins or not.',
      ],
    ],
    terms: [ELIGIBLE, FIRST_BET, BONUS_BETS, ONE_EACH, HELP],
    motif: 'floodlights',
  },
  'everyones-welcome': {
    headline: 'Two $25 Bonus Bets',
    subHeadline: 'A warm welcome, on us',
    card: '$50 in Bonus Bets',
    steps: [
      confirm,
      deposit,
      ['Place your first bet', 'Two Bonus Bets of $25 each are yours at once, whether it wins or not.'],
    ],
    terms: [ELIGIBLE, FIRST_BET, BONUS_BETS, ONE_EACH, HELP],
    motif: 'floodlights',
  },
  'canadian-welcome': {
    headline: 'Two C$25 Bonus Bets',
    subHeadline: 'A warm welcome, on us',
    card: 'C$50 in Bonus Bets',
    steps: [
      confirm,
      ['Make your first deposit', 'Add C$10 or more to your account, in any way you like.'],
      ['Place your first bet', 'Two Bonus Bets of C$25 each are yours at once, whether it wins or not.'],
    ],
    terms: [ELIGIBLE, FIRST_BET.replace('$', 'C$'), BONUS_BETS, ONE_EACH],
    motif: 'floodlights',
  },
  'games-welcome': {
    headline: 'Get 5,000 Reward Credits',
    subHeadline: 'Worth $50 in rewards',
    card: '5,000 Reward Credits',
    steps: [
      confirm,
      JOIN_REWARDS,
      deposit,
      [
        'Play your first game',
        'Any game, any stake. Your credits are in your account at once, whether you win or not.',
      ],
    ],
    terms: [ELIGIBLE, FIRST_GAME, MEMBERS, CREDITS_ARE_WORTH, ONE_EACH, HELP],
    motif: 'coins',
  },
  'boost-pack': {
    headline: 'Five 25% Profit Boosts',
    subHeadline: 'Win more on your next five bets',
    card: 'Five 25% Profit Boosts',
    steps: [
      confirm,
      deposit,
      ['Place your first bet', 'Any sport, any odds. Your boosts are in your betslip at once.'],
      ['Boost a bet', 'Choose the boost in your betslip. It adds 25% to the profit of any one bet, five times.'],
    ],
    terms: [ELIGIBLE, FIRST_BET, 'Up to $50 of each stake is boosted. Boosts expire after 7 days.', ONE_EACH, HELP],
    motif: 'boost',
  },
  'credits-start': {
    headline: '2,000 Reward Credits',
    subHeadline: 'Worth $20 in bets or rewards',
    card: '2,000 Reward Credits',
    steps: [
      confirm,
      JOIN_REWARDS,
      deposit,
      ['Place your first bet', 'Any sport, any odds. Your credits are in your account at once.'],
      ['Spend them your way', 'Pay for a bet with your credits, or save them for a reward.'],
    ],
    terms: [ELIGIBLE, FIRST_BET, MEMBERS, CREDITS_ARE_WORTH, ONE_EACH, HELP],
    motif: 'coins',
  },
  'club-invitation': {
    headline: 'Your $250 Club Welcome',
    subHeadline: 'By invitation: two $125 Bonus Bets',
    card: 'Club Welcome: $250',
    steps: [
      confirm,
      deposit,
      ['Place your first bet', 'Two Bonus Bets of $125 are yours at once, and your host is a message away.'],
    ],
    terms: [ELIGIBLE, 'For invited customers only.', FIRST_BET, BONUS_BETS, ONE_EACH, HELP],
    motif: 'club',
  },
};
