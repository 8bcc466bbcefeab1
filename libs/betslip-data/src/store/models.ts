import type { AnyPrice, MarketMovingLines } from '@varantis/sportsbook-shared/api';

export type BetslipPrice = AnyPrice;
export type Suspension = 'event' | 'market' | 'selection' | 'movingLine' | 'api';
export type BetslipSegment = 'straight' | 'parlay' | 'roundRobins' | 'teasers';

/** What every kind of bet has. */
export interface Bet {
  odds?: BetslipPrice;
  bettable?: boolean;
  /** The stake in dollars. */
  wager: number;
  /** The win in dollars, without the stake. */
  payout: number;
  /** Both as typed. */
  userEnteredWagerString: string;
  userEnteredWinString: string;
  rewardCreditsStakePerLine: number;
  numOfLines?: number;
}

export interface FreebetToken {
  id: string;
  /** In cents. */
  amount: number;
}

export interface AppliedTax {
  taxCode?: string;
  /** In cents. */
  amount: number;
}

/** A selection on the betslip, which is also the straight bet on it. Never changed in place. */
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
  priceChangeDirection: 'up' | 'down' | 'none';
  betWithRewardCreditsAllowed: boolean;
  eachWay: boolean;
  /** The main line and the alternative one that the player chose, both in the selection's own terms. */
  line?: number;
  requestedLine?: number;
  requestedLinePrice?: BetslipPrice;
  /** The main line's price, kept while another line is chosen. */
  originalPrice?: BetslipPrice;
  marketTopicCode?: string;
  activeField: 'wager' | 'toWin' | null;
  hasError: boolean;
  errorMessage: string | null;
  cashoutEligible: boolean;
  /** In cents. */
  potentialReturns?: number;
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
  bonusButtonModel: object | null;
  /** The win without a profit boost, in dollars. */
  originalPayout?: number;
  liveScores: object | null;
  firstDetailCompetitor: object | null;
  secondDetailCompetitor: object | null;
  lastLineChanged: number | null;
  lastOddsChanged: number | null;
  modelChangeReason: 'oddsChanged' | 'lineChange' | 'lineAndOddsChanged' | null;
  appliedTaxes: AppliedTax[] | null;
  eventStartTime: string | null;
}

export interface ParlayModel extends Bet {
  id: string;
  freebetTokens?: { activeTokens?: FreebetToken[] | null; selectedToken?: FreebetToken | null };
}

export interface RoundRobinModel extends Bet {
  type: string;
}

export interface TeaserModel extends Bet {
  id?: string;
}

export interface BetslipError {
  errorStatus?: 'ERROR' | 'WARNING' | 'INFO' | 'SUSPENDED';
  parlayStatus?: 'ACTIVE' | 'SUSPENDED' | 'DEACTIVATED';
  details?: { message?: string; combinationErrorDetails?: object; line?: string; code?: string; newValue?: object };
  message?: string;
}
