/*
 * Reports how betting operations went, as user events in the betting domain with a metric name, a
 * screen, a result, a value and a context. Each exported function picks the metric and shapes its
 * facts into a context, and all of them go through report, which serialises the context and
 * swallows failures. Durations mostly travel as the value, details as context fields. The context
 * fields follow two conventions: ifSet for texts where empty means unknown, and asText for flags
 * where false is an answer. No state is kept between calls.
 */
import {
  createEventContext,
  DOMAIN,
  monitoring,
  type MonitoringResult,
  type UserEvent,
} from '@varantis/core-monitoring';

// How well betting works, for monitoring. A report never fails its caller.

type Screen = 'Betslip' | 'MyBets';
/**
 * Fields may hold undefined; the builders below count on such a field being absent from the
 * finished context.
 */
type Context = Record<string, unknown>;

/** Left out when it says nothing: empty, zero or false. */
const ifSet = <T>(value: T): T | undefined => value || undefined;
/** Left out only when it wasn't given. */
const asText = (value: boolean | number | undefined): string | undefined =>
  value === undefined ? undefined : String(value);
/**
 * No list and an empty one both give "[]". Two types "SGL" give ["SGL", "SGL"], with a space after
 * the comma.
 */
const quotedList = (items: readonly string[] = []): string => `[${items.map((item) => `"${item}"`).join(', ')}]`;

/**
 * The context comes as a function so that building and serialising it happen inside the try.
 * Result and value may both be undefined, for events that merely state that something happened.
 */
function report(
  screen: Screen | string,
  metric: string,
  { result, value }: Pick<UserEvent, 'result' | 'value'>,
  buildContext?: () => Context,
): void {
  try {
    // Without a builder the context stays undefined instead of becoming the text of an empty
    // record.
    monitoring.captureUserEvent({
      domain: DOMAIN.BETTING,
      metric,
      screen,
      result,
      value,
      context: buildContext && createEventContext(buildContext()),
    });
  } catch {
    // Nobody's bet depends on it.
  }
}

/**
 * The ids and sports are required lists, joined with "|" by the function below; a missing one
 * throws there and the report is dropped. The lists of types are optional and show as "[]".
 */
interface AddToBetslipReport {
  result: MonitoringResult;
  duration: number;
  selectionIds: readonly string[];
  eventIds: readonly string[];
  sports: readonly string[];
  playerId?: string;
  correlationId?: string;
  updateReason?: string;
  failureReason?: string;
  /** "live" or "prematch" for each selection. */
  liveStates?: readonly string[];
  isFromQuickBet?: boolean;
  quickPickInfo?: string;
  straightTypes?: readonly string[];
  parlayTypes?: readonly string[];
  roundRobinTypes?: readonly string[];
  jurisdiction?: string;
  isFromShareABet?: boolean;
}

/**
 * The extra information is one text whose parts are told apart by their place, so the order
 * matters. That is why an addition from outside the quick bet drawer leaves an empty second part
 * instead of dropping it: the text then has a line with nothing but a comma. A missing quick pick
 * text is written as "notFromQP".
 */
export const trackAddToBetslip = (facts: AddToBetslipReport): void =>
  report('Betslip', 'add_to_betslip', { result: facts.result, value: facts.duration }, () => ({
    selectionIds: facts.selectionIds.join('|'),
    eventIds: facts.eventIds.join('|'),
    sports: facts.sports.join('|'),
    playerId: ifSet(facts.playerId),
    correlationId: ifSet(facts.correlationId),
    updateReason: ifSet(facts.updateReason),
    failureReason: ifSet(facts.failureReason),
    extraInformation: [
      quotedList(facts.liveStates),
      facts.isFromQuickBet ? 'quickBetDrawerUpsell' : '',
      facts.quickPickInfo ?? 'notFromQP',
      `single : ${quotedList(facts.straightTypes)}`,
      `parlays : ${quotedList(facts.parlayTypes)}`,
      `round robins : ${quotedList(facts.roundRobinTypes)}`,
    ].join(',\n'),
    jurisdiction: ifSet(facts.jurisdiction),
    is_share_a_bet: facts.isFromShareABet,
  }));

interface BetslipOpenReport {
  selectionCount: number;
  playerId?: string;
  screen?: string;
  duration?: number;
  result?: MonitoringResult;
  failureReason?: string;
}

/**
 * An empty screen name falls back to "Betslip" just as a missing one does. The result isn't
 * defaulted, so an opening without one is reported without one.
 */
export const trackBetslipOpen = (facts: BetslipOpenReport): void =>
  report(facts.screen || 'Betslip', 'betslip_open', { result: facts.result, value: facts.duration }, () => ({
    selectionCount: facts.selectionCount,
    playerId: ifSet(facts.playerId),
    failureReason: ifSet(facts.failureReason),
  }));

/**
 * Only these three types have a text of their own. For another type the lookup gives undefined and
 * the extra information is left out, while the metric still names the type.
 */
const DISMISSALS: Readonly<Record<string, string>> = {
  drag_full: 'dragToDismissFullBetslip',
  drag_quick: 'dragToDismissQuickBetslip',
  add_more: 'addMoreBetsDismiss',
};

/**
 * The type becomes part of the metric, so "drag_full" is counted as "betslip_dismiss_drag_full". A
 * new type thus makes a new metric.
 */
export const trackBetslipDismiss = (facts: { type: string; duration?: number; playerId?: string }): void =>
  report('Betslip', `betslip_dismiss_${facts.type}`, { result: 'Success', value: facts.duration }, () => ({
    extraInformation: DISMISSALS[facts.type],
    playerId: ifSet(facts.playerId),
  }));

/** `amount` is in dollars. */
export const trackQuickDollarAdd = ({ amount, isFromQuickBet }: { amount: number; isFromQuickBet?: boolean }): void =>
  report('Betslip', 'quick_dollar_add', { result: 'Success', value: amount }, () => ({
    isQuickBet: asText(isFromQuickBet),
    amount,
  }));

interface PlaceBetTappedReport {
  selectionCount: number;
  totalStake: number;
  playerId?: string;
  isFromQuickBet?: boolean;
  /**
   * Without this list the extra information is left out, and with it the name of the button.
   */
  selectionIds?: readonly string[];
}

/**
 * Reports the press itself, so the result is "Success" whatever becomes of the bet;
 * trackBetPlacement reports the outcome. Only the last five characters of each selection id are
 * sent.
 */
export const trackPlaceBetTapped = (facts: PlaceBetTappedReport): void =>
  report('Betslip', 'place_bet_tapped', { result: 'Success' }, () => {
    // An unknown origin counts as the full betslip here, while the separate isFromQuickBet field
    // is then left out.
    const button = facts.isFromQuickBet ? 'quickBetButton' : 'fullBetslipButton';
    return {
      selectionCount: facts.selectionCount,
      totalStake: facts.totalStake,
      playerId: ifSet(facts.playerId),
      isFromQuickBet: asText(facts.isFromQuickBet),
      extraInformation:
        facts.selectionIds &&
        `${button}, last5CharSelIds: ${facts.selectionIds.map((selectionId) => selectionId.slice(-5)).join(',')}`,
    };
  });

/**
 * Sports come as one finished text here, not as the list that trackAddToBetslip joins.
 */
export interface BetPlacementReport {
  isLive: boolean;
  /** "teaser" and "round_robin" are counted as parlays. */
  betType: string;
  result: MonitoringResult;
  duration: number;
  selectionCount?: number;
  correlationId?: string;
  playerId?: string;
  oddsSettings?: string;
  isFromQuickBet?: boolean;
  sports?: string;
  parlayType?: string;
  bonusType?: string;
  isFromShareABet?: boolean;
  failureReason?: string;
  hasPlayerProp?: boolean;
  jurisdiction?: string;
}

/**
 * Puts the outcome of a placement under a metric made of the live state and the bet type. A live
 * teaser is counted as "place_live_parlay", a straight before the match as
 * "place_prematch_straight".
 */
export function trackBetPlacement(facts: BetPlacementReport): void {
  // The comparison is exact and case-sensitive. Other types go into the metric name as they are,
  // so the caller's spelling decides where a bet is counted.
  const betType = ['teaser', 'round_robin'].includes(facts.betType) ? 'parlay' : facts.betType;
  const metric = `place_${facts.isLive ? 'live' : 'prematch'}_${betType}`;
  // The flags use asText, since "false" differs from not known; ifSet would lose that. The texts
  // use ifSet, so an empty player id leaves no field.
  report('Betslip', metric, { result: facts.result, value: facts.duration }, () => ({
    selectionCount: facts.selectionCount,
    correlationId: ifSet(facts.correlationId),
    playerId: ifSet(facts.playerId),
    oddsSettings: ifSet(facts.oddsSettings),
    isFromQuickBet: asText(facts.isFromQuickBet),
    sports: ifSet(facts.sports),
    parlayType: ifSet(facts.parlayType),
    bonusType: ifSet(facts.bonusType),
    isFromShareABet: asText(facts.isFromShareABet),
    failureReason: ifSet(facts.failureReason),
    hasPlayerProp: asText(facts.hasPlayerProp),
    jurisdiction: ifSet(facts.jurisdiction),
  }));
}

/**
 * The attempt is written as text under a capitalised key, the same as in trackBetPlacementRetry.
 * The two differ in their metric only.
 */
export const trackNetworkRetry = ({ attempt }: { attempt: number }): void =>
  report('Betslip', 'network_retry', { result: 'Success' }, () => ({ Attempt: String(attempt) }));

export const trackBetPlacementRetry = ({ attempt }: { attempt: number }): void =>
  report('Betslip', 'bet_placement_retry', { result: 'Success' }, () => ({ Attempt: String(attempt) }));

/**
 * Has neither result nor value: a retry is under way and its outcome isn't known yet. The depth
 * stays a number, unlike the attempts above.
 */
export const trackBetBuildingRetry = ({ retryDepth }: { retryDepth: number }): void =>
  report('Betslip', 'bet_building_retry', {}, () => ({ retryDepth }));

export const trackBetBuildingError = (facts: { errorMessage: string; errorKind: string }): void =>
  report('Betslip', 'bet_building_error', { result: 'Failure' }, () => ({
    errorMessage: facts.errorMessage,
    errorKind: facts.errorKind,
  }));

interface BetReferralReport {
  event: string;
  duration?: number;
  playerId?: string;
  extraInformation?: string;
}

/**
 * The event name is the end of the metric, and the result is "Success" for each of them, so an
 * unhappy outcome shows in the metric or the extra information.
 */
export const trackBetReferral = (facts: BetReferralReport): void =>
  report('Betslip', `bet_referral_${facts.event}`, { result: 'Success', value: facts.duration }, () => ({
    playerId: ifSet(facts.playerId),
    extraInformation: ifSet(facts.extraInformation),
  }));

/**
 * Uses a metric prefix of its own, which keeps connection events apart from the referral events
 * above. No result is claimed.
 */
export const trackBetReferralSocketDiagnostic = (facts: { event: string; correlationId?: string }): void =>
  report('Betslip', `bet_referral_socket_${facts.event}`, {}, () => ({ correlationId: ifSet(facts.correlationId) }));

interface ResponseDiscrepancyReport {
  errorType: string;
  selectionCount: number;
  statusCode?: number;
  failureReason?: string;
  decodingErrorMessage?: string;
}

/**
 * Always a failure. The status code is passed on unfiltered, so an unusual number isn't taken for
 * a missing one.
 */
export const trackResponseDiscrepancy = (facts: ResponseDiscrepancyReport): void =>
  report('Betslip', 'response_discrepancy', { result: 'Failed-UnexpectedError' }, () => ({
    errorType: facts.errorType,
    selectionCount: facts.selectionCount,
    statusCode: facts.statusCode,
    failureReason: ifSet(facts.failureReason),
    decodingErrorMessage: ifSet(facts.decodingErrorMessage),
  }));

interface FlexBetBuildingReport {
  isBettable: boolean;
  legCount: number;
  playerId?: string;
  correlationId?: string;
  isLive?: boolean;
  failureReason?: string;
}

/**
 * One flag decides both metric and result: an offer that can't be had is "flex_unavailable" with
 * "Failed-BusinessRules", not an unexpected error.
 */
export const trackFlexBetBuilding = (facts: FlexBetBuildingReport): void =>
  report(
    'Betslip',
    facts.isBettable ? 'flex_available' : 'flex_unavailable',
    { result: facts.isBettable ? 'Success' : 'Failed-BusinessRules' },
    () => ({
      legCount: facts.legCount,
      bettable: String(facts.isBettable),
      playerId: ifSet(facts.playerId),
      correlationId: ifSet(facts.correlationId),
      isLive: asText(facts.isLive),
      failureReason: ifSet(facts.failureReason),
    }),
  );

interface FlexSliderReport {
  /** Both count from 1. */
  sliderNewPosition: number;
  sliderMiddleMark: number;
  playerId?: string;
  correlationId?: string;
  error?: string;
}

/**
 * The result follows from the error. An empty error text counts as success and is left out by
 * ifSet as well, so the two can't contradict each other.
 */
export const trackFlexSliderMove = (facts: FlexSliderReport): void =>
  report('Betslip', 'flex_slider_move', { result: facts.error ? 'Failure' : 'Success' }, () => ({
    sliderNewPosition: facts.sliderNewPosition,
    sliderMiddleMark: facts.sliderMiddleMark,
    playerId: ifSet(facts.playerId),
    correlationId: ifSet(facts.correlationId),
    failureReason: ifSet(facts.error),
  }));

export const trackMovingLineEvent = ({ type }: { type: 'impression' | 'click' }): void =>
  report('Betslip', `moving_line_${type}`, { result: 'Success' }, () => ({ Action: type }));

/**
 * There is nothing to add to the metric, so no context builder is passed.
 */
export const trackOddsSettingSaveFailed = (): void =>
  report('Betslip', 'odds_setting_save_failed', { result: 'Failure' });

export const trackBonusDrawerView = (facts: { bonusCount: number; playerId?: string; duration?: number }): void =>
  report('Betslip', 'view_bonus_drawer', { result: 'Success', value: facts.duration }, () => ({
    bonusCount: facts.bonusCount,
    playerId: ifSet(facts.playerId),
  }));

interface BonusDrawerApplyReport {
  bonusId: string;
  playerId?: string;
  result?: MonitoringResult;
  failureReason?: string;
}

/**
 * The result defaults to "Success" even if a failure reason is given. A caller that reports a
 * failure has to pass the result too.
 */
export const trackBonusDrawerApply = (facts: BonusDrawerApplyReport): void =>
  report('Betslip', 'bonus_drawer_apply', { result: facts.result ?? 'Success' }, () => ({
    extraInformation: `bonusID: ${facts.bonusId}`,
    playerId: ifSet(facts.playerId),
    failureReason: ifSet(facts.failureReason),
  }));

interface MyBetsLoadReport {
  tab: 'open' | 'settled';
  count: number;
  duration?: number;
  result?: MonitoringResult;
  source?: string;
  playerId?: string;
  retailBetCount?: number;
  failureReason?: string;
}

/**
 * The tab picks the metric. The retail count is tested against undefined and not for truth, so 0
 * is written: 4 bets with none from retail give "Bet Count:[4], Retail Bet Count:[0]".
 */
export const trackMyBetsLoad = (facts: MyBetsLoadReport): void =>
  report(
    'MyBets',
    facts.tab === 'open' ? 'view_open_bets' : 'view_settled_bets',
    { result: facts.result, value: facts.duration },
    () => ({
      count: facts.count,
      source: ifSet(facts.source),
      playerId: ifSet(facts.playerId),
      extraInformation:
        facts.retailBetCount === undefined
          ? undefined
          : `Bet Count:[${facts.count}], Retail Bet Count:[${facts.retailBetCount}]`,
      failureReason: ifSet(facts.failureReason),
    }),
  );

interface OpenBetStatsReport {
  duration: number;
  result?: MonitoringResult;
  source?: string;
  playerId?: string;
  failureReason?: string;
}

/**
 * A result that isn't given stays undefined; it isn't taken for a success as in
 * trackBonusDrawerApply.
 */
export const trackOpenBetStatsLoad = (facts: OpenBetStatsReport): void =>
  report('MyBets', 'open_bet_stats_load', { result: facts.result, value: facts.duration }, () => ({
    source: ifSet(facts.source),
    playerId: ifSet(facts.playerId),
    failureReason: ifSet(facts.failureReason),
  }));

/**
 * Keys must be in lower case, as the type is lowered before the lookup. The super parlay has two
 * keys because its spelling comes with and without an underscore.
 */
const CASHOUT_ACTIONS: Readonly<Record<string, string>> = {
  sgp: 'CashoutSGP',
  parlay: 'CashoutParlay',
  superparlay: 'CashoutSuperParlay',
  super_parlay: 'CashoutSuperParlay',
  flex: 'CashoutFlex',
};

/**
 * "superParlay" is lowered to "superparlay" and found. A missing type and one that isn't in the
 * table, such as "straight", both end as "CashoutSingle", so a new kind of bet is counted as a
 * single until it gets an entry.
 */
export const deriveCashoutAction = (betType?: string | null): string =>
  CASHOUT_ACTIONS[betType?.toLowerCase() ?? ''] ?? 'CashoutSingle';

interface CashoutReport {
  result: MonitoringResult;
  duration: number;
  betId: string;
  betType?: string;
  /** In cents. */
  amount: number;
  source?: string;
  playerId?: string;
  correlationId?: string;
  sportId?: string;
  competitionId?: string;
  inPlay?: boolean;
  /**
   * Matters only when the result isn't "Success"; it isn't sent as a field of its own.
   */
  hasScoreboard?: boolean;
  failureReason?: string;
  jurisdiction?: string;
}

/**
 * The amount goes out in cents, without conversion: 1250 gives "Cashout value: 1250". On any other
 * result the extra information says whether a live game was on, or is left out, yet cashoutValue
 * still holds the amount asked for.
 */
export const trackCashout = (facts: CashoutReport): void =>
  report('MyBets', 'cashout', { result: facts.result, value: facts.duration }, () => ({
    action: deriveCashoutAction(facts.betType),
    betId: facts.betId,
    cashoutValue: facts.amount,
    source: ifSet(facts.source),
    playerId: ifSet(facts.playerId),
    correlationId: ifSet(facts.correlationId),
    sportId: ifSet(facts.sportId),
    competitionId: ifSet(facts.competitionId),
    inPlay: asText(facts.inPlay),
    failureReason: ifSet(facts.failureReason),
    extraInformation:
      facts.result === 'Success'
        ? `Cashout value: ${facts.amount}`
        : facts.hasScoreboard
          ? 'Live game in progress'
          : undefined,
    jurisdiction: ifSet(facts.jurisdiction),
  }));

interface CashoutAvailableReport {
  betType?: string;
  count: number;
  source?: string;
  sportId?: string;
  competitionId?: string;
  jurisdiction?: string;
}

/**
 * Shares the metric "cashout" with trackCashout, so the ending of the action is what tells an
 * offer from a real cash-out: a parlay gives "CashoutParlayAvailable". The count is sent as text
 * in the extra information and has no field of its own.
 */
export const trackCashoutAvailable = (facts: CashoutAvailableReport): void =>
  report('MyBets', 'cashout', { result: 'Success' }, () => ({
    action: `${deriveCashoutAction(facts.betType)}Available`,
    extraInformation: String(facts.count),
    source: ifSet(facts.source),
    sportId: ifSet(facts.sportId),
    competitionId: ifSet(facts.competitionId),
    jurisdiction: ifSet(facts.jurisdiction),
  }));

interface ShareLinkReport {
  result: MonitoringResult;
  duration: number;
  betType: string;
  settlementStatus: string;
  failureReason?: string;
  jurisdiction?: string;
}

/**
 * The bet type is sent in the caller's spelling and doesn't pass through the table of cash-out
 * actions.
 */
export const trackShareBetLinkCreate = (facts: ShareLinkReport): void =>
  report('MyBets', 'share_bet_link_create', { result: facts.result, value: facts.duration }, () => ({
    betType: facts.betType,
    settlementStatus: facts.settlementStatus,
    failureReason: ifSet(facts.failureReason),
    jurisdiction: ifSet(facts.jurisdiction),
  }));
