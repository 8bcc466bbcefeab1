/*
 * Builds the slip that the gallery shows: straights, parlays, round robins and a teaser, in states
 * such as staked, suspended, boosted or closed. Small builders fill in an ordinary bet, and an
 * entry states just what differs. The pieces refer to each other by id, as a parlay's legs name
 * straights of the same slip, so an id has to change in all places. Nothing is calculated here:
 * payouts are written out and have to agree with the odds.
 */
import type { PlayerBonus } from '@varantis/betslip-data/bonuses';
import type {
  BetslipBonus,
  BetslipState,
  FlexState,
  ParlayModel,
  RoundRobinModel,
  StraightModel,
  TeaserModel,
} from '@varantis/betslip-data/store';

/**
 * The three notations have to be kept in step by the caller: '+150' is 2.5 in decimal, stake
 * included, and '3/2' as the win alone.
 */
export const price = (american: string, decimal: number, fractional: string) => ({ american, decimal, fractional });

const EVEN = price('-110', 1.909, '10/11');

/**
 * `more` is spread last, so it wins over the defaults even when it gives undefined: that is how
 * 'plain' gets rid of the line of -3.5. Market and event ids derive from the selection's, so each
 * straight is on an event of its own.
 */
export function straight(selectionId: string, more: Partial<StraightModel> = {}): StraightModel {
  return {
    selectionId,
    marketId: `${selectionId}-market`,
    eventId: `${selectionId}-event`,
    selectionType: 'home',
    selectionName: 'Boston Harbormen',
    marketName: 'Spread',
    eventName: 'Baltimore Pioneers at Boston Harbormen',
    sportId: 'americanfootball',
    competitionId: '',
    odds: EVEN,
    line: -3.5,
    bettable: true,
    isSuspended: false,
    suspensions: [],
    hasMovingLines: false,
    addedIndex: 0,
    priceChangeDirection: 'none',
    wager: 0,
    payout: 0,
    userEnteredWagerString: '',
    userEnteredWinString: '',
    rewardCreditsStakePerLine: 0,
    betWithRewardCreditsAllowed: false,
    eachWay: false,
    activeField: null,
    hasError: false,
    errorMessage: null,
    cashoutEligible: false,
    eventStarted: false,
    tradedInPlay: null,
    hidePrices: false,
    playerId: null,
    description: null,
    bonusButtonModel: null,
    liveScores: null,
    firstDetailCompetitor: null,
    secondDetailCompetitor: null,
    lastLineChanged: null,
    lastOddsChanged: null,
    modelChangeReason: null,
    numOfLines: 1,
    appliedTaxes: null,
    eventStartTime: '2027-01-03T18:00:00Z',
    ...more,
  };
}

/**
 * `payout` is the win without the stake: 10 at -110 gives 9.09. The wager's text is as short as it
 * goes, 2.5 as '2.5', while the win has two decimals, 10 as '10.00'.
 */
const staked = (wager: number, payout: number) => ({
  wager,
  payout,
  userEnteredWagerString: String(wager),
  userEnteredWinString: payout.toFixed(2),
});

/**
 * The 'boosted' straight shows the rate at work: it wins 18.18 without the boost and about 22.73
 * with a quarter more.
 */
export const boost: BetslipBonus = {
  campaignId: 'boost-25',
  bonusType: 'BOOST',
  campaignName: '25% Profit Boost',
  campaignFrequency: 'DAILY',
  campaignEndDate: '2027-01-05T04:00:00Z',
  allowedUsagesForCurrentPeriod: 1,
  tokenType: 'bet-boost',
  maxStake: 2500,
  boostPercentage: 0.25,
  moreInfoText: 'Adds 25% to the winnings of a bet at -200 or longer.',
};

/** For bets on another sport. */
export const bonusElsewhere: PlayerBonus = {
  id: 'rink-reset',
  title: 'Hockey Bet Reset',
  iconName: 'icon_ui_bet_reset',
  expiresAt: '2027-01-09T04:00:00Z',
};

const ladder: BetslipBonus = {
  ...boost,
  campaignId: 'ladder',
  campaignName: 'Parlay Profit Boost',
  tokenType: 'tiered-profit-boost',
  boostPercentage: 0.1,
  nextBoostPercentage: 0.2,
  minLegs: 3,
  maxLegs: 8,
};

/**
 * The amount is in cents, so 1000 matches the wager of 10 on the 'freebet' straight.
 */
const freebet = { id: 'token-10', amount: 1000, couponCode: 'WELCOME', status: 'ACTIVE', expiresAt: '2027-01-09' };

/**
 * The 'credits' entry holds its stake twice, as 250 cents of credits and as a wager of 2.5, and
 * the two have to match.
 */
const straights = [
  straight('plain', { marketName: 'Moneyline', line: undefined, odds: price('+150', 2.5, '3/2') }),
  straight('staked', { ...staked(10, 9.09), cashoutEligible: true, hasMovingLines: true }),
  straight('bought', {
    hasMovingLines: true,
    requestedLine: -1.5,
    odds: price('-145', 1.69, '20/29'),
    ...staked(1234.5, 851.38),
  }),
  straight('suspended', { isSuspended: true, suspensions: ['market'], ...staked(25, 22.73) }),
  straight('closed', { bettable: false, hasError: true, errorMessage: 'This selection is no longer available' }),
  straight('over', {
    selectionType: 'over',
    selectionName: 'Over',
    marketName: 'Total Points',
    line: 45.5,
    hasError: true,
    errorMessage: 'Maximum wager is $5,000.00',
    ...staked(9999999.99, 0),
  }),
  straight('offered', { availableBonuses: [boost], freebetTokens: { activeTokens: [freebet] } }),
  straight('boosted', {
    availableBonuses: [boost],
    selectedBonus: boost,
    ...staked(20, 22.73),
    originalPayout: 18.18,
  }),
  straight('freebet', { freebetTokens: { activeTokens: [freebet] }, selectedToken: freebet, ...staked(10, 9.09) }),
  straight('credits', { rewardCreditsStakePerLine: 250, ...staked(2.5, 2.27) }),
  straight('long', {
    selectionName: 'Christopher Montgomery-Featherstonehaugh to score first and his team to win',
    injuryProtectionEligible: true,
    marketName: 'First Touchdown Scorer and Match Result (Including Overtime)',
    eventName: 'Northern Mississippi Riverboat Captains at South Carolina Lighthouse Keepers',
    line: undefined,
    odds: price('+15500', 156, '155/1'),
    cashoutEligible: true,
    availableBonuses: [boost],
  }),
];

const legsOf = (...ids: string[]) => ids.map((selectionId) => ({ selectionId, included: true }));

function parlay(id: string, more: Partial<ParlayModel>): ParlayModel {
  return {
    id,
    odds: price('+596', 6.96, '149/25'),
    bettable: true,
    wager: 0,
    payout: 0,
    userEnteredWagerString: '',
    userEnteredWinString: '',
    rewardCreditsStakePerLine: 0,
    legs: legsOf('plain', 'staked', 'over'),
    ...more,
  };
}

/**
 * Returns are in cents for a stake of 10 and include it, unlike a payout: 5.5 times 10 is 5500,
 * while the 'flex' parlay's win is 45.
 */
const bands = [
  { bandDescription: '3 of 3', price: price('+450', 5.5, '9/2'), potentialReturns: 5500, winLegs: 3 },
  { bandDescription: '2 of 3', price: price('+20', 1.2, '1/5'), potentialReturns: 1200, winLegs: 2 },
];

/**
 * Switched off, for a card that just offers it; the 'flex' parlay copies it with `enabled` true.
 * The slider index counts from 0, so 1 is the option with key '2'.
 */
const flex: FlexState = {
  enabled: false,
  price: price('+450', 5.5, '9/2'),
  bettable: true,
  errors: null,
  tax: null,
  legs: [],
  betLegs: [{ type: 'flex-group', legRefs: ['plain', 'staked', 'over'], minWinLegs: 2, totalLegs: 3, prices: bands }],
  payoutSliderOptions: ['1', '2', '3'].map((sliderPositionKey) => ({ sliderPositionKey, prices: bands })),
  selectedSliderIndex: 1,
  bands,
};

const excluded = {
  selectionId: 'closed',
  title: 'Boston Harbormen',
  subtitle: 'Spread',
  description: 'Baltimore Pioneers at Boston Harbormen',
  selectionType: 'home',
  line: -3.5,
  oddsString: '-110',
  isSuspended: false,
  hasMovingLines: false,
  mainLine: -3.5,
  hasAltLine: false,
};

/**
 * The boosted 'sgp' wins 65.56, which is 59.6 and the ladder's 10%. In 'super' the first two legs
 * are priced as one group and the other two stand apart, while `legs` lists all four.
 */
const parlays = [
  parlay('parlay', { flex, availableBonuses: [boost], ...staked(10, 59.6) }),
  parlay('flex', { flex: { ...flex, enabled: true }, ...staked(10, 45) }),
  parlay('sgp', {
    parlayType: 'BYO',
    selectedBonus: ladder,
    ...staked(10, 65.56),
    originalPayout: 59.6,
    errorStatus: 'WARNING',
    errorMessage: 'Some odds have changed for your selections',
  }),
  parlay('super', {
    parlayType: 'superParlay',
    isSuspended: true,
    betLegs: [
      { type: 'leg-group', legRefs: ['plain', 'over'], price: price('+280', 3.8, '14/5') },
      { type: 'standard', legRefs: ['bought', 'suspended'] },
    ],
    legs: legsOf('plain', 'over', 'bought', 'suspended'),
    combinationErrorViewModel: {
      description: '(1) Excluded selection not included in parlay',
      errorStatus: 'WARNING',
      reasons: [{ id: 'same', description: 'These selections depend on each other', selections: [excluded] }],
      defaultsExpanded: true,
    },
  }),
];

const NO_STAKE = { wager: 0, payout: 0, userEnteredWagerString: '', userEnteredWinString: '' };

/**
 * A wager is per line. The counts fit three selections, which make three pairs and one three but
 * no four, so the last row is suspended and has neither odds nor a count.
 */
const roundRobins: RoundRobinModel[] = [
  { type: '2', typeName: "By 2's", numOfLines: 3, odds: EVEN, rewardCreditsStakePerLine: 0, ...staked(5, 39.68) },
  { type: '3', typeName: "By 3's", numOfLines: 1, odds: EVEN, rewardCreditsStakePerLine: 0, ...NO_STAKE },
  { type: '4', typeName: "By 4's", isSuspended: true, rewardCreditsStakePerLine: 0, ...NO_STAKE },
];

/**
 * The level chosen has to be one of `levels`. A wager of 12 at -120 wins 10.
 */
const teaser: TeaserModel = {
  typeName: '2-Team Teaser',
  odds: price('-120', 1.833, '5/6'),
  bettable: true,
  teaserLevel: 1,
  levels: [
    { level: 1, points: 6 },
    { level: 2, points: 6.5 },
    { level: 3, points: 7 },
  ],
  rewardCreditsStakePerLine: 0,
  ...staked(12, 10),
};

/** A slip with each kind of bet in each of its states. */
export const fixture = { straights, parlays, roundRobins, teaser } satisfies Partial<BetslipState>;
