import type { AnyPrice, MarketMovingLines } from '@varantis/sportsbook-shared/api';

import type { PARLAY_TYPE_VALUES, SUSPENSION_TYPE_VALUES } from '../api/values';
import type { FlexLeg, FlexPriceBand, FlexResponseBetLeg, PayoutSliderOption, TeaserLevel } from '../api/betDetails';
import type { BetLeg, BetslipBonus, BetslipError, FreebetTokens } from '../api/shared';

export type { BetLeg, BetslipBonus, BetslipError, FreebetToken, FreebetTokens } from '../api/shared';

/** In any of its forms: pages hand over the short one, quotes the long one. */
export type BetslipPrice = AnyPrice;
export type Suspension = (typeof SUSPENSION_TYPE_VALUES)[number];
export type BetslipSegment = 'straight' | 'parlay' | 'roundRobins' | 'teasers';
export type PriceChangeDirection = 'up' | 'down' | 'none';
export type ModelChangeReason = 'oddsChanged' | 'lineChange' | 'lineAndOddsChanged';
export type ActiveField = 'wager' | 'toWin';

export interface AppliedTax {
  taxCode: string;
  /** In cents. */
  amount: number;
  taxApplied?: boolean | null;
  taxName?: string | null;
  taxDescription?: string | null;
  waiverReason?: string | null;
  refunded?: unknown;
}

/** What a straight's bonus button shows and locks. */
export interface BonusButtonModel {
  disableInput: boolean;
  disableWinInput: boolean;
  shouldPersist: boolean;
  campaignId: string;
  tokenType: string;
  /** A fraction: 0.25 raises a payout by a quarter. */
  delta: number;
  /** In cents; for reward credits, the credits. */
  maxStake: number;
}

/** What every kind of bet has. A model is never changed in place. */
export interface Bet {
  odds?: BetslipPrice;
  bettable?: boolean;
  isSuspended?: boolean;
  /** The stake per line in dollars. */
  wager: number;
  /** The win in dollars over all lines, without the stake: what the to-win field shows. */
  payout: number;
  /** The win without a profit boost, in dollars. */
  originalPayout?: number;
  /** Both as typed. */
  userEnteredWagerString: string;
  userEnteredWinString: string;
  activeField?: ActiveField | null;
  hasError?: boolean;
  errorMessage?: string | null;
  /** Whole credits, a hundred to the dollar. */
  rewardCreditsStakePerLine: number;
  betWithRewardCreditsAllowed?: boolean;
  numOfLines?: number;
  /** In cents, from the last quote; absent once the stake has changed. */
  potentialReturns?: number;
  availableBonuses?: BetslipBonus[] | null;
  selectedBonus?: BetslipBonus | null;
  /** `selectedToken` is the one that pays for a bet of several legs. */
  freebetTokens?: FreebetTokens | null;
  appliedTaxes?: AppliedTax[] | null;
}

/** A selection on the betslip, which is also the straight bet on it. */
export interface StraightModel extends Bet {
  selectionId: string;
  marketId: string;
  eventId: string;
  selectionType: string;
  bettable: boolean;
  isSuspended: boolean;
  suspensions: Suspension[];
  hasMovingLines: boolean;
  addedIndex: number;
  priceChangeDirection: PriceChangeDirection;
  /** The price before the last move. */
  previousOdds?: BetslipPrice;
  betWithRewardCreditsAllowed: boolean;
  eachWay: boolean;
  /** The main line and the alternative one that the player chose, both in the selection's own terms. */
  line?: number;
  requestedLine?: number;
  requestedLinePrice?: BetslipPrice;
  /** The main line's price, kept while another line is chosen. */
  originalPrice?: BetslipPrice;
  marketTopicCode?: string;
  activeField: ActiveField | null;
  hasError: boolean;
  errorMessage: string | null;
  cashoutEligible: boolean;
  /** The stake comes back if the player whom the bet is on gets injured. */
  injuryProtectionEligible?: boolean;
  canIgnoreOtherSideOfWager?: boolean;
  marketName: string;
  selectionName: string;
  eventName: string;
  sportId?: string;
  competitionId?: string;
  competitionName?: string;
  addSource?: string;
  addSourceSecondaryTab?: string;
  /** The event was live when the selection was added. */
  isInPlay?: boolean;
  movingLinesData?: MarketMovingLines;
  eventStarted: boolean | null;
  tradedInPlay: boolean | null;
  hidePrices: boolean;
  playerId: string | null;
  description: string | null;
  /** The free-bet token that pays for the straight. */
  selectedToken?: FreebetTokens['selectedToken'];
  bonusButtonModel: BonusButtonModel | null;
  liveScores: object | null;
  firstDetailCompetitor: object | null;
  secondDetailCompetitor: object | null;
  lastLineChanged: number | null;
  lastOddsChanged: number | null;
  modelChangeReason: ModelChangeReason | null;
  /** What the player last agreed to, while a change of it waits for their word. */
  agreed?: { odds?: BetslipPrice; line?: number };
  appliedTaxes: AppliedTax[] | null;
  eventStartTime: string | null;
}

export interface ErrorSelection {
  selectionId: string;
  title: string | null;
  subtitle: string | null;
  description: string | null;
  selectionType: string | null;
  line: number | null;
  oddsString: string | null;
  isSuspended: boolean;
  hasMovingLines: boolean;
  mainLine: number | null;
  hasAltLine: boolean;
}

/** Why selections are missing from a parlay, as its card shows it. */
export interface CombinationErrorViewModel {
  description: string;
  errorStatus: 'ERROR' | 'WARNING';
  reasons: { id: string; description: string; selections: ErrorSelection[] }[];
  defaultsExpanded: boolean;
}

export interface BetModelLeg {
  selectionId: string;
  /** It counts in the bet. A suspended one, for instance, does not, and the price is that of the others. */
  included: boolean;
  eventId?: string | null;
  marketId?: string | null;
  isSuspended?: boolean;
}

/** The offer to let a parlay pay although some of its legs lose. */
export interface FlexState {
  enabled: boolean;
  /** At the chosen position of the slider. */
  price: BetslipPrice | null;
  bettable: boolean;
  errors: BetslipError[] | null;
  tax: AppliedTax[] | null;
  legs: FlexLeg[];
  /** The first one carries the slider's position. */
  betLegs: (FlexResponseBetLeg & { prices: FlexPriceBand[] })[];
  /** The slider's positions, from left to right. */
  payoutSliderOptions: PayoutSliderOption[];
  selectedSliderIndex: number;
  /** The position to come back to after a quote without a slider, as when a leg is suspended. */
  lastPositionKey?: string;
  defaultSliderIndex?: number;
  /** What is paid at the chosen position. */
  bands: FlexPriceBand[];
  correlationId?: string;
  externalBetType?: string;
  availableBonuses?: BetslipBonus[] | null;
  freebetTokens?: FreebetTokens | null;
}

export interface ParlayModel extends Bet {
  id: string;
  legs?: BetModelLeg[] | null;
  /** Groups of legs: only the super parlay has them. */
  betLegs?: BetLeg[] | null;
  /** "BYO" for a same-game parlay, "superParlay", … */
  parlayType?: (typeof PARLAY_TYPE_VALUES)[number];
  sgpCorrelationId?: string;
  type?: string;
  typeName?: string;
  externalBetType?: string;
  errors?: BetslipError[] | null;
  errorStatus?: 'ERROR' | 'WARNING';
  combinationErrorViewModel?: CombinationErrorViewModel | null;
  parlayStatus?: 'ACTIVE' | 'SUSPENDED' | 'DEACTIVATED';
  flex?: FlexState | null;
}

export interface RoundRobinModel extends Bet {
  /** Identifies it within the slip. */
  type: string;
  typeName?: string;
  legs?: BetModelLeg[];
}

export interface TeaserModel extends Bet {
  id?: string;
  typeName?: string;
  teaserType?: string;
  teaserLevel?: number;
  levels?: TeaserLevel[] | null;
  legs?: BetModelLeg[] | null;
  errors?: BetslipError[] | null;
  errorStatus?: 'ERROR' | 'WARNING';
  combinationErrorViewModel?: CombinationErrorViewModel | null;
}
