/*
 * Holds the words and picture settings of the casino's offers, and of banners that have no offer
 * behind them. Offers are a fixed record by id, while banners come from a function, because two of
 * their links depend on addresses that the caller supplies. Both carry the same kind of art
 * record, from which the pictures are drawn on request. Some texts are HTML, among them a table of
 * shares that is put together once, when the module loads.
 */
import { TREASURE_VAULT, type Motif } from '../../world/casino/games';

/** What a banner shows: a few words and a drawing. */
export interface Art {
  /**
   * The small line above the two big ones. It is escaped when drawn, so it is written as plain
   * text.
   */
  kicker: string;
  /**
   * Two lines, of which the longer sets the font size for both: one long line makes the other
   * smaller too.
   */
  words: readonly [string, string];
  /**
   * Has to be a known motif, as the drawing is looked up by this name.
   */
  motif: Motif;
  /**
   * The order counts, since the drawing code takes the two by position and not by label.
   */
  colors: readonly [dark: string, light: string];
}

/** What the casino's editors wrote about one of its bonuses. */
export interface OfferCopy {
  /**
   * Neither unique nor always fit for an address as it stands. A lookup by slug stops at the first
   * offer that has it, so "bonus-back" leads to bc-4104, and bc-4105 can only be reached by its
   * id. The slug of bc-4107 holds a slash and a space, so links to it must encode both.
   */
  slug: string;
  /**
   * Plain text with the full promise, amounts included. The amounts are repeated by hand in the
   * short title, the art and the steps, so a change to one means changing them all.
   */
  title: string;
  shortTitle: string;
  /**
   * HTML, here always one paragraph, in contrast to the titles.
   */
  about: string;
  art: Art;
  /**
   * In the order in which the player takes them. Each offer here starts with opting in.
   */
  steps: readonly string[];
  /**
   * Mostly plain sentences, but an entry may also be HTML, as COUNTS is, so whoever shows terms
   * has to handle both.
   */
  terms: readonly string[];
}

/**
 * Opens the terms of each offer, as HELP closes them. A new offer should keep to both.
 */
const AGE = 'Must be 21 or older and physically present where the offer is made.';
const HELP = 'Gambling problem? Help is free, and there at any hour: see Responsible Gaming in your account.';
/**
 * For offers that pay out bonus money. The two Bonus Back offers, the spins and the seat at the
 * show leave it out.
 */
const ONE = 'One bonus per player. Bonus money has no cash value until it has been wagered.';

/** Wider than a phone, as such tables are. */
const SHARES = {
  Slots: '100%',
  'Jackpot slots': '0%',
  'Video poker': '20%',
  'Table games': '20%',
  'Live dealer': '10%',
  'Scratch cards': '100%',
  'Counts for': '7 days',
};
/**
 * Wraps each text in the given tag and joins the cells without a gap. Nothing is escaped, so the
 * texts mustn't contain characters that mean something in HTML.
 */
const cells = (tag: string, texts: readonly string[]) => texts.map((text) => `<${tag}>${text}</${tag}>`).join('');
/**
 * One heading row and one row of values, seven columns each. Keys and values of an object come in
 * the same order, so each share stands under its own heading, and a new entry in SHARES adds a
 * column to both rows.
 */
const COUNTS = `<table><thead><tr>${cells('th', Object.keys(SHARES))}</tr></thead><tbody><tr>${cells('td', Object.values(SHARES))}</tr></tbody></table>`;

/** By the id of the offer. Two share a slug, and one has a slug that needs encoding: editors do that. */
export const OFFER_COPY: Readonly<Record<string, OfferCopy>> = {
  'bc-4101': {
    slug: 'double-your-deposit',
    title: 'Double Your Deposit up to $100',
    shortTitle: '100% Match',
    about: '<p>Deposit $10 or more and we match every dollar, up to $100 in casino bonus.</p>',
    art: {
      kicker: 'With your next deposit',
      words: ['100% Match', 'Up to $100'],
      motif: 'coin',
      colors: ['#241038', '#7a35b8'],
    },
    steps: ['Opt in', 'Deposit $10 or more', 'Wager the bonus 5 times'],
    terms: [
      AGE,
      'Your deposit and the bonus stay together until the bonus has been wagered 5 times.',
      COUNTS,
      ONE,
      HELP,
    ],
  },
  'bc-4102': {
    slug: 'friday-reload',
    title: 'Friday Reload: 50% up to $50',
    shortTitle: '50% Reload',
    about: '<p>Start the weekend with half your deposit on top, up to $50.</p>',
    art: { kicker: 'Friday reload', words: ['50% More', 'Up to $50'], motif: 'moon', colors: ['#0a1c3b', '#2f6fc4'] },
    steps: ['Opt in', 'Deposit $20 or more', 'Wager the bonus 3 times'],
    terms: [AGE, 'Can’t be combined with another deposit bonus.', ONE, HELP],
  },
  'bc-4103': {
    slug: 'play-50-get-10',
    title: 'Play $50, Get a $10 Bonus',
    shortTitle: 'Play $50, Get $10',
    about: '<p>Play any of our games with $50 in all, and we add $10 in casino bonus.</p>',
    art: { kicker: 'Any game counts', words: ['Play $50', 'Get $10'], motif: 'gem', colors: ['#2a0b45', '#b83e86'] },
    steps: ['Opt in', 'Play $50 in the casino', 'Wager the $10 bonus once'],
    terms: [AGE, 'Rounds played before you opted in don’t count.', ONE, HELP],
  },
  'bc-4104': {
    slug: 'bonus-back',
    title: '20% Bonus Back on Table Games',
    shortTitle: '20% Bonus Back',
    about:
      '<p>Three days of blackjack, roulette and baccarat. If luck is elsewhere, 20% of what you lost comes back, up to $50.</p>',
    art: { kicker: 'Table games', words: ['20% Back', 'Up to $50'], motif: 'cards', colors: ['#08281a', '#1f8a55'] },
    steps: ['Opt in', 'Wager $100 on table games', 'Get 20% of your losses back'],
    terms: [AGE, 'Only the table games named here count.', HELP],
  },
  'bc-4105': {
    slug: 'bonus-back',
    title: '10% Bonus Back on Blackjack',
    shortTitle: '10% Bonus Back',
    about: '<p>Two days at the blackjack table, with 10% of your losses back, up to $25.</p>',
    art: { kicker: 'Blackjack days', words: ['10% Back', 'Up to $25'], motif: 'cards', colors: ['#2e0a10', '#b83b3b'] },
    steps: ['Opt in', 'Wager $50 on blackjack', 'Get 10% of your losses back'],
    terms: [AGE, 'Can’t be combined with another Bonus Back on the same games.', HELP],
  },
  'bc-4106': {
    slug: 'bet-20-spin-10',
    title: 'Bet $20 on Sports, Get $10 for the Casino',
    shortTitle: 'Bet $20, Get $10',
    about: '<p>Place $20 in sports bets, and take $10 in casino bonus to the reels.</p>',
    art: {
      kicker: 'From the game to the games',
      words: ['Bet $20', 'Get $10'],
      motif: 'star',
      colors: ['#3b0f20', '#d9632b'],
    },
    steps: ['Opt in', 'Bet $20 on any sport', 'Wager the $10 bonus once'],
    terms: [AGE, 'Bets with bonus money don’t count.', ONE, HELP],
  },
  'bc-4107': {
    slug: '20 spins/lucky reef',
    title: '20 Bonus Spins on Lucky Reef',
    shortTitle: '20 Bonus Spins',
    about: '<p>Pearls stay on the reels until the tide turns. Your first 20 spins are on us.</p>',
    art: { kicker: 'Lucky Reef', words: ['20 Spins', 'On the house'], motif: 'fish', colors: ['#052b45', '#1394ad'] },
    steps: ['Opt in', 'Open Lucky Reef', 'Play your 20 spins'],
    terms: [AGE, 'Each spin is worth $0.20. What you win is cash.', HELP],
  },
  'bc-4108': {
    slug: 'five-on-the-house',
    title: '$5 on the House',
    shortTitle: '$5 Bonus Cash',
    about: '<p>No deposit, no catch: $5 in casino bonus as soon as you opt in.</p>',
    art: {
      kicker: 'No deposit needed',
      words: ['$5 Bonus', 'On the house'],
      motif: 'bell',
      colors: ['#33210a', '#c98f22'],
    },
    steps: ['Opt in', 'Wager the bonus twice'],
    terms: [AGE, COUNTS, ONE, HELP],
  },
  'bc-4109': {
    slug: 'big-spin-night',
    title: 'A Seat at Big Spin Night',
    shortTitle: 'Big Spin Night',
    about: '<p>Say that you’re in, and your name is on the guest list of our live game show.</p>',
    art: { kicker: 'Live game show', words: ['Big Spin', 'Night'], motif: 'wheel', colors: ['#180b33', '#6a3fd0'] },
    steps: ['Opt in', 'Join the show before it starts'],
    terms: [AGE, 'Seats are given out in the order of opt-ins.', HELP],
  },
};

/**
 * What an editor may enter, complete or not. Art, link, kind and terms can each be missing, and
 * readers have to cope: cb-906 has neither art nor kind. The kind may stand under `type` or
 * `bonusType`, so both must be looked at to see that cb-908 is of the same kind as the treasure
 * vault's entry.
 */
export interface BannerCopy {
  /**
   * Also the name of the banner's picture. The picture route looks among the offers first, so a
   * uid equal to an offer's id would show that offer's art.
   */
  uid: string;
  /**
   * The detail route looks through the banners before the articles, so a banner with the slug of
   * an article would hide it.
   */
  slug: string;
  title: string;
  /**
   * HTML, and blank in the entries that are meant to stay out of the list.
   */
  about: string;
  /** Older entries write the kind into another field. */
  kind?: { type: string } | { bonusType: string };
  /**
   * The entries aren't sorted by this: they begin with 55, 20 and 35. The three highest, 99, 98
   * and 97, belong to entries that the list should leave out.
   */
  priority: number;
  /**
   * The link is either a path within the site, such as /casino, or a full address passed in
   * through BANNERS.
   */
  cta?: { title: string; link: string };
  /**
   * Without it the picture route answers "not found" for this banner, whatever shape is asked for.
   */
  art?: Art;
  terms?: readonly string[];
}

/** Banners with nothing to claim behind them. Links are as editors write them: paths, campaign links, pages. */
export const BANNERS = (addresses: { campaign: string; help: string }): readonly BannerCopy[] => [
  {
    uid: 'cb-901',
    slug: 'new-this-month',
    title: 'New Games Every Thursday',
    about: '<p>Fresh reels, new tables and a few surprises: see what has arrived.</p>',
    priority: 55,
    cta: { title: 'See the Games', link: '/casino' },
    art: {
      kicker: 'Every Thursday',
      words: ['New Games', 'Are here'],
      motif: 'rocket',
      colors: ['#0b0c28', '#4a54d8'],
    },
  },
  {
    uid: 'cb-902',
    slug: 'how-bonuses-work',
    title: 'How Casino Bonuses Work',
    about: '<p>Opt in, play, and watch the bar fill up. Here is what each step means.</p>',
    priority: 20,
    cta: { title: 'Learn More', link: addresses.campaign },
    art: { kicker: 'Good to know', words: ['Bonuses', 'Explained'], motif: 'owl', colors: ['#1b2410', '#6f8f2f'] },
  },
  {
    uid: 'cb-903',
    slug: 'race-to-the-reef',
    title: 'Race to the Reef',
    about: '<p>Every spin moves you up the board. The top 50 share the prize.</p>',
    kind: { type: 'LEADERBOARD' },
    priority: 35,
    art: { kicker: 'Leaderboard', words: ['Race to', 'the Reef'], motif: 'anchor', colors: ['#0a1c3b', '#1d8fb0'] },
  },
  {
    uid: 'cb-904',
    slug: 'play-your-way',
    title: 'Play It Your Way',
    about: '<p>Limits, breaks and reminders: tools that keep the game a game.</p>',
    priority: 15,
    cta: { title: 'See the Tools', link: addresses.help },
    art: {
      kicker: 'Responsible gaming',
      words: ['Play it', 'Your way'],
      motif: 'leaf',
      colors: ['#0c2e1a', '#2f8f4e'],
    },
  },
  {
    uid: 'cb-905',
    slug: 'game-of-the-month',
    title: 'Game of the Month: Vozara Falls',
    about: '<p>Water carries gems down and keeps the best. All month long, with a jackpot that climbs.</p>',
    priority: 25,
    art: { kicker: 'Game of the month', words: ['Vozara', 'Falls'], motif: 'gem', colors: ['#08264a', '#1c74c4'] },
  },
  // Not for the list, which takes none without a picture: the leaderboards lead here.
  {
    uid: 'cb-910',
    slug: 'how-leaderboards-work',
    title: 'How Leaderboards Work',
    about:
      '<p>Play the games of a leaderboard, collect points and win a prize.</p><ul><li>Opt in to a leaderboard. Rounds before that don’t count.</li><li>Play its games. Its overview says how they earn points.</li><li>Follow your rank while it runs. Prizes are paid within 24 hours of the end.</li></ul>',
    priority: 10,
  },
  // Not for this list: one has no picture yet, and pick-and-win games have places of their own.
  { uid: 'cb-906', slug: 'draft', title: 'Draft', about: '', priority: 99 },
  {
    uid: TREASURE_VAULT.id,
    slug: 'pick-and-win',
    title: 'Pick and Win',
    about: '',
    kind: { type: 'VOZIZUZ' },
    priority: 98,
  },
  { uid: 'cb-908', slug: 'pick-again', title: 'Pick Again', about: '', kind: { bonusType: 'VOZIZUZ' }, priority: 97 },
];
