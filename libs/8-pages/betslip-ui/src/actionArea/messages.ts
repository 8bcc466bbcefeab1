import type {
  BetslipError,
  BetslipState,
  StraightModel,
  BetslipSegment,
  PlacementState,
} from '@varantis/betslip-data/store';

export interface Alert {
  /** Stays the same while the message does. */
  id: string;
  type: 'error' | 'warning' | 'info' | 'success';
  message: string;
}

export interface MessageFacts {
  isCoolOff?: boolean;
  /** Something on the betslip can be placed. */
  isBettable?: boolean;
  /** A change that waits for the player to accept it. */
  autoAcceptState?: string | null;
  segment?: BetslipSegment;
  hasSuspendedSelections?: boolean;
  referralState?: string;
  placementStatus?: PlacementState;
  placementError?: string | null;
  lostOffer?: BetslipState['lostOffer'];
  storeErrors?: readonly BetslipError[];
  straights?: readonly Pick<StraightModel, 'selectionId' | 'errorMessage'>[];
  /** Leaves out the errors of all other selections. */
  selectionId?: string;
  isAuthenticated?: boolean;
}

const CHANGES: Record<string, string> = {
  oddsChanged: 'Some odds have changed for your selections',
  lineChange: 'Some lines have changed for your selections',
  lineAndOddsChanged: 'Some lines & odds have changed for your selections',
  selectionClosed: 'A selection has closed and was taken off. Check your bet.',
};

const LOST_OFFERS = {
  unavailable: 'Your bonus is no longer available, so we took it off your bet.',
  flex: 'Switching on Flex Parlay took your bonus off.',
  selections: 'Your selections have changed, which took your bonus off.',
  logout: 'You were logged out, which took your bonus off.',
};

const alert = (id: string, type: Alert['type'], message: string): Alert => ({ id, type, message });

const submitted = alert('referral-submitted', 'info', 'Your bet has been referred to a trader.');
const timedOut = alert('referral-timeout', 'error', 'Trader referral timed out.');
const REFERRALS: Record<string, Alert> = {
  betReferred: submitted,
  waitingForTraderReview: submitted,
  inReview: alert('referral-pending', 'info', 'Waiting for trader response...'),
  rejection: alert('referral-rejected', 'error', 'Your bet was rejected by the trader.'),
  timeout: timedOut,
  expired: timedOut,
  error: alert('referral-failed', 'error', 'Bet referral failed. Please try again.'),
};

/** These belong to a parlay, whose card explains them. */
const PARLAY_ERROR_CODE_TYPES: ReadonlySet<string> = new Set(['COMBINATION_ERROR', 'SGP_ERROR', 'PARLAY_INELIGIBLE']);

const SEVERITIES: Record<string, Alert['type']> = { ERROR: 'error', WARNING: 'warning', INFO: 'info' };

const PLACEMENT_FAILED = 'Your bet could not be placed. Please try again.';

/** A status line is for the log: the player gets a sentence in its place. */
export const readablePlacementError = (message: string | null | undefined): string =>
  !message || message.startsWith('HTTP ') ? PLACEMENT_FAILED : message;

function storeAlert({ details, message, errorStatus }: BetslipError): Alert | undefined {
  const code = details?.code ?? '';
  const text = details?.message ?? message;
  if (PARLAY_ERROR_CODE_TYPES.has(code) || !text) return undefined;
  return alert(`store-${code || text}`, SEVERITIES[errorStatus ?? ''] ?? 'warning', text);
}

function* candidates(facts: MessageFacts): Generator<Alert | undefined> {
  const { autoAcceptState, segment, selectionId, straights = [] } = facts;
  const change = CHANGES[autoAcceptState ?? ''];
  const lostOffer = facts.lostOffer && alert('lost-offer', 'warning', LOST_OFFERS[facts.lostOffer]);
  // A bonus that went with the closed selection tells of both.
  const tellsOfBoth = autoAcceptState === 'selectionClosed' && facts.lostOffer === 'selections';
  const refusal =
    facts.placementStatus === 'error' && facts.placementError
      ? alert('placement-error', 'error', readablePlacementError(facts.placementError))
      : undefined;
  // Why a bet was refused stands nowhere else; that a leg has gone, the slip shows.
  if (autoAcceptState === 'selectionClosed') yield refusal;
  if (facts.isBettable && change) yield (tellsOfBoth && lostOffer) || alert('auto-accept', 'warning', change);
  // A teaser is all of its selections or none.
  if (segment && segment !== 'straight' && segment !== 'teasers' && facts.hasSuspendedSelections)
    yield alert('suspension-info', 'warning', 'Suspended selections will not be included');
  yield REFERRALS[facts.referralState ?? ''];
  // Before the refusal that told of it.
  if (lostOffer && facts.lostOffer !== 'selections') yield lostOffer;
  yield refusal;
  for (const error of facts.storeErrors ?? []) yield storeAlert(error);
  for (const straight of straights) {
    const isShown = selectionId === undefined || straight.selectionId === selectionId;
    if (isShown && straight.errorMessage) yield alert(`sel-${straight.selectionId}`, 'error', straight.errorMessage);
  }
  // No refusal tells of this one, and one may wait to be read.
  if (lostOffer) yield lostOffer;
  if (!facts.isAuthenticated) yield alert('not-authenticated', 'info', 'You must be logged in to place a bet.');
}

/** The one thing that the player should know now, or nothing. */
export function deriveBetslipMessages(facts: MessageFacts): Alert[] {
  if (facts.isCoolOff) {
    const text = 'You are currently in a cool-off period and cannot place bets at this time.';
    return [alert('cool-off', 'warning', text)];
  }
  for (const candidate of candidates(facts)) if (candidate) return [candidate];
  return [];
}
