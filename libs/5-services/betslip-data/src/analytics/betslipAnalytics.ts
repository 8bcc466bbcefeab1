/*
 * Turns facts about bets, cash-outs and the betslip into named analytics events and hands them to
 * logEvent. Callers pass plain records; small builders rename the fields to snake case, lower-case
 * most ids and names, and drop what is undefined. An event that is sent once goes through report,
 * while the bet placement functions run their own loop inside attempt and send one event for each
 * selection. Since events leave one by one, those sent before a failure stay sent. The one piece
 * of shared state read here is the list of straights in the betslip store, and nothing is written
 * to it.
 */
import { BettingFullstoryEvents, generateUUID, logEvent, type AnalyticsParameters } from '@varantis/core-analytics';

import type { BETSLIP_TYPE_VALUES } from '../api/values';
import { betslipStore$ } from '../store/betslipStore';
import type { StraightModel } from '../store/models';

// What players do with bets, for product analytics. A report never fails its caller: one that lacks a
// required value ends there, and the bet goes on.

const EVENTS = BettingFullstoryEvents;

/** Throws without a value, so that an event without its ids is not sent at all. */
const lower = (text: string): string => text.toLowerCase();
/**
 * For optional texts. Null and an empty text both become undefined, which given then removes, so
 * the event goes out without the field instead of failing.
 */
const lowerIfSet = (text: string | null | undefined): string | undefined => (text ? text.toLowerCase() : undefined);
/**
 * One missing entry throws and so stops the whole event. An empty list is fine and stays an empty
 * list.
 */
const lowerAll = (texts: readonly string[]): string[] => texts.map(lower);

/** Absent means absent: a vendor would store an undefined value as a text. */
const given = (record: AnalyticsParameters): AnalyticsParameters =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined));

/**
 * Covers what is thrown while work runs. A record therefore has to be built inside it: arguments
 * worked out before the call would throw into the caller.
 */
function attempt(work: () => void): void {
  try {
    work();
  } catch {
    // Nobody's bet depends on it.
  }
}

/**
 * Takes a function and not a finished record, so that a throwing lower inside it ends in attempt
 * and logEvent isn't reached. The filter works on the top level only; nested records such as bet
 * or selection need a given of their own.
 */
const report = (name: string, build: () => AnalyticsParameters): void =>
  attempt(() => logEvent({ name, parameters: given(build()) }));

/**
 * The three ids are required in earnest: they go through lower, and one that is missing at run
 * time stops the report. The optional texts may be absent or empty.
 */
export interface ReportedSelection {
  eventId: string;
  eventName?: string;
  timeToEventStart?: number;
  isLive: boolean;
  sportName: string;
  competitionName?: string;
  marketId: string;
  marketName?: string;
  marketTemplateName?: string;
  marketType?: string;
  selectionId: string;
  selectionName?: string;
  selectionType?: string;
  line?: number;
  price?: number | string;
  isMicro?: boolean;
}

/**
 * The core fields of a selection, used for failed and referred bets and as the base of
 * fullSelection. Only undefined is filtered out, so a line of 0 and an is_live of false are kept.
 */
const shortSelection = (selection: ReportedSelection) =>
  given({
    event_id: lower(selection.eventId),
    event_name: lowerIfSet(selection.eventName),
    is_live: selection.isLive,
    sport_name: lowerIfSet(selection.sportName),
    competition_name: lowerIfSet(selection.competitionName),
    market_id: lower(selection.marketId),
    market_name: lowerIfSet(selection.marketName),
    market_template_name: lowerIfSet(selection.marketTemplateName),
    selection_id: lower(selection.selectionId),
    selection_name: lowerIfSet(selection.selectionName),
    line: selection.line,
    price: selection.price,
    is_micro: selection.isMicro,
  });

/**
 * Adds the start time and the two types to the short form. Only successful placements carry these;
 * a field added to shortSelection shows up in the events for success, error and referral alike.
 */
const fullSelection = (selection: ReportedSelection) =>
  given({
    ...shortSelection(selection),
    time_to_event_start: selection.timeToEventStart,
    market_type: lowerIfSet(selection.marketType),
    selection_type: lowerIfSet(selection.selectionType),
  });

interface BetslipContext {
  betslipType: (typeof BETSLIP_TYPE_VALUES)[number];
  betslipId?: string;
  isFromShareABet?: boolean;
}

/**
 * An empty betslip id is treated as none. The share flag differs from other optional flags: when
 * it isn't given it is sent as false, so this field is present in every context.
 */
const betslipContext = ({ betslipType, betslipId, isFromShareABet = false }: BetslipContext) =>
  given({ betslip_type: betslipType, betslip_id: betslipId || undefined, is_from_share_a_bet: isFromShareABet });

interface PlacedBetReport extends BetslipContext {
  betType: string;
  betId: string;
  correlationId: string;
  numberOfLegs: number;
  /** In dollars. */
  cashWagerAmount: number;
  bonusType?: string;
  bonusAmount?: number;
  betPrice?: number | string;
  isFirstTimeBet?: boolean;
  transactionId?: string;
  /**
   * Spread over three flat slider fields in the event. Without a slider all three are undefined
   * and disappear.
   */
  flexSlider?: { default: number; position: number; total: number };
}

/** One event for each selection. Those of a bet with several share an id, by which they are one bet. */
export function trackPlaceBetSuccess(bet: PlacedBetReport, selections: readonly ReportedSelection[]): void {
  attempt(() => {
    // The type is compared in lower case, so "SINGLE" and "single" are alike. For a single there
    // is no shared id and the loop makes one for each selection: three singles get three ids, a
    // parlay of three legs gets one id three times. A missing bet type throws here, before
    // anything is sent.
    const sharedId = lower(bet.betType) === 'single' ? undefined : generateUUID();
    for (const selection of selections) {
      // Built anew in each round, so a selection without an id fails in its own round. With the
      // second of three broken, one event is sent and the last selection is skipped too.
      const parameters = {
        id: sharedId ?? generateUUID(),
        context: betslipContext(bet),
        bet: given({
          bet_type: lower(bet.betType),
          bet_id: lower(bet.betId),
          correlation_id: lower(bet.correlationId),
          number_of_legs: bet.numberOfLegs,
          cash_wager_amount: bet.cashWagerAmount,
          bonus_type: lowerIfSet(bet.bonusType),
          bonus_amount: bet.bonusAmount,
          price: bet.betPrice,
          is_first_time_bet: bet.isFirstTimeBet,
          transaction_id: lowerIfSet(bet.transactionId),
          slider_position_default: bet.flexSlider?.default,
          slider_position_number: bet.flexSlider?.position,
          slider_positions_total: bet.flexSlider?.total,
        }),
        selection: fullSelection(selection),
      };
      logEvent({ name: EVENTS.PLACE_BET_SUCCESS, parameters });
    }
  });
}

/**
 * Unlike for a placed bet, the bet and correlation ids are optional here, since a bet that failed
 * may have neither. The error message is required: without it lower throws and no event is sent.
 */
interface FailedBetReport extends BetslipContext {
  betType: string;
  betId?: string;
  correlationId?: string;
  numberOfLegs: number;
  /** In dollars. */
  cashWagerAmount: number;
  errorMessage: string;
  betPrice?: number | string;
  betErrorCorrelationId?: string;
}

export function trackPlaceBetError(bet: FailedBetReport, selections: readonly ReportedSelection[]): void {
  attempt(() => {
    // One id for all selections whatever the bet type. The separate ids that trackPlaceBetSuccess
    // gives to singles don't exist for errors.
    const id = generateUUID();
    for (const selection of selections) {
      const parameters = {
        id,
        context: betslipContext(bet),
        bet: given({
          bet_type: lower(bet.betType),
          bet_id: lowerIfSet(bet.betId),
          correlation_id: lowerIfSet(bet.correlationId),
          number_of_legs: bet.numberOfLegs,
          cash_wager_amount: bet.cashWagerAmount,
          error_message: lower(bet.errorMessage),
          price: bet.betPrice,
          bet_error_correlation_id: lowerIfSet(bet.betErrorCorrelationId),
        }),
        selection: shortSelection(selection),
      };
      logEvent({ name: EVENTS.PLACE_BET_ERROR, parameters });
    }
  });
}

/**
 * Has no share flag or betslip id, so the betslip type sits inside the bet record of the event and
 * not in a context of its own.
 */
interface ReferredBetReport {
  referralReason?: string;
  referralResult?: string;
  betslipType: (typeof BETSLIP_TYPE_VALUES)[number];
  betType: string;
  numberOfLegs: number;
  /** In dollars. */
  cashWagerAmount?: number;
  totalPrice?: number | string;
  isFirstTimeBet?: boolean;
  transactionId?: string;
  offer?: { wager: number; offeredWager: number };
}

/**
 * Sends one event for each selection, and none for an empty list. These events carry no generated
 * id, so nothing in them marks several as one bet except the equal bet fields.
 */
export function trackPlaceBetReferral(bet: ReferredBetReport, selections: readonly ReportedSelection[]): void {
  attempt(() => {
    for (const selection of selections) {
      // The outer given is needed because the reason, the result and the offer may all be
      // undefined. The distance is the offered wager minus the wanted one: 100 wanted and 40
      // offered gives -60, so a negative number means that less was offered than asked.
      const parameters = given({
        referral_reason: lowerIfSet(bet.referralReason),
        referral_result: lowerIfSet(bet.referralResult),
        bet: given({
          betslip_type: bet.betslipType,
          bet_type: lower(bet.betType),
          number_of_legs: bet.numberOfLegs,
          cash_wager_amount: bet.cashWagerAmount,
          total_price: bet.totalPrice,
          is_first_time_bet: bet.isFirstTimeBet,
          transaction_id: lowerIfSet(bet.transactionId),
        }),
        selection: shortSelection(selection),
        offer: bet.offer && {
          wager: bet.offer.wager,
          offered_wager: bet.offer.offeredWager,
          wager_distance: bet.offer.offeredWager - bet.offer.wager,
        },
      });
      logEvent({ name: EVENTS.PLACE_BET_REFERRAL, parameters });
    }
  });
}

/**
 * Looser than ReportedSelection: only the event id has to be there, while market and selection ids
 * may be missing without stopping the report.
 */
interface CashoutSelection {
  eventId: string;
  eventName?: string;
  isLive: boolean;
  sportName?: string;
  competitionName?: string;
  marketId?: string;
  selectionId?: string;
  line?: number | string;
}

interface CashoutBet {
  betId: string;
  betType: string;
  correlationId?: string;
  numberOfLegs: number;
  cashWagerAmount: number;
  bonusType?: string;
  price?: number | string;
  /** Where the bet was shown. */
  section: string;
  cashoutValue?: number;
  /**
   * At most one selection is carried, even when numberOfLegs is higher.
   */
  selection?: CashoutSelection;
}

/**
 * Without a selection the result is undefined, and the given in report then removes the whole
 * field from the event.
 */
const cashoutSelection = (selection: CashoutSelection | undefined) =>
  selection &&
  given({
    event_id: lower(selection.eventId),
    event_name: lowerIfSet(selection.eventName),
    is_live: selection.isLive,
    sport_name: lowerIfSet(selection.sportName),
    competition_name: lowerIfSet(selection.competitionName),
    market_id: lowerIfSet(selection.marketId),
    selection_id: lowerIfSet(selection.selectionId),
    line: selection.line,
  });

/**
 * Shared by the three cash-out events. It leaves undefined values in, so each caller has to wrap
 * it in given; report wouldn't reach them, as they lie one level down.
 */
const cashoutBet = (bet: CashoutBet) => ({
  bet_id: lower(bet.betId),
  bet_type: lower(bet.betType),
  correlation_id: lowerIfSet(bet.correlationId),
  number_of_legs: bet.numberOfLegs,
  cash_wager_amount: bet.cashWagerAmount,
  bonus_type: lowerIfSet(bet.bonusType),
  price: bet.price,
});

/**
 * The section belongs to the bet record here and in trackCashoutError, but to the cash-out record
 * in trackCashoutReady. Queries on the events depend on that place, so the three can't simply be
 * merged.
 */
export const trackCashoutSuccess = (bet: CashoutBet): void =>
  report(EVENTS.CASHOUT_SUCCESS, () => ({
    id: generateUUID(),
    bet: given({ ...cashoutBet(bet), section: lower(bet.section) }),
    cashout: given({ cashout_value: bet.cashoutValue }),
    selection: cashoutSelection(bet.selection),
  }));

/**
 * Differs from the success event by its name and by an error message that is optional, so a
 * failure without a text is still reported.
 */
export const trackCashoutError = (bet: CashoutBet & { errorMessage?: string }): void =>
  report(EVENTS.CASHOUT_ERROR, () => ({
    id: generateUUID(),
    bet: given({
      ...cashoutBet(bet),
      section: lower(bet.section),
      error_message: lowerIfSet(bet.errorMessage),
    }),
    cashout: given({ cashout_value: bet.cashoutValue }),
    selection: cashoutSelection(bet.selection),
  }));

/**
 * The cash-out record holds at least the section, even if no value is known yet.
 */
export const trackCashoutReady = (bet: CashoutBet): void =>
  report(EVENTS.CASHOUT_READY, () => ({
    id: generateUUID(),
    bet: given(cashoutBet(bet)),
    cashout: given({ cashout_value: bet.cashoutValue, section: lower(bet.section) }),
    selection: cashoutSelection(bet.selection),
  }));

/**
 * Describes the whole bet with lists in place of a single selection.
 */
interface CashoutStatusReport {
  betId: string;
  betType: string;
  numberOfLegs: number;
  cashWagerAmount: number;
  price?: number | string;
  cashoutValue?: number;
  cashoutStatus: string;
  cashoutEligible: boolean;
  eventIds: readonly string[];
  sportNames: readonly string[];
  competitionNames: readonly string[];
  marketIds: readonly string[];
  selectionIds: readonly string[];
}

/**
 * The lists are sent in the caller's order and with duplicates. Status and eligibility go out as
 * they are, without lower-casing, and no id is generated for this event.
 */
export const trackCashoutBetStatus = (bet: CashoutStatusReport): void =>
  report(EVENTS.CASHOUT_BET_STATUS, () => ({
    bet: given({
      bet_id: lower(bet.betId),
      bet_type: lower(bet.betType),
      number_of_legs: bet.numberOfLegs,
      cash_wager_amount: bet.cashWagerAmount,
      price: bet.price,
    }),
    cashout: given({
      cashout_value: bet.cashoutValue,
      cashout_status: bet.cashoutStatus,
      cashout_eligible: bet.cashoutEligible,
    }),
    selection: {
      event_id: lowerAll(bet.eventIds),
      sport_name: lowerAll(bet.sportNames),
      competition_name: lowerAll(bet.competitionNames),
      market_id: lowerAll(bet.marketIds),
      selection_id: lowerAll(bet.selectionIds),
    },
  }));

interface MarketNames {
  sportName?: string;
  competitionName?: string;
  marketTemplateName?: string;
}

/**
 * Returns undefined for absent names, so it has to be spread into a record that passes through
 * given afterwards.
 */
const marketNames = ({ sportName, competitionName, marketTemplateName }: MarketNames) => ({
  sport_name: lowerIfSet(sportName),
  competition_name: lowerIfSet(competitionName),
  market_template_name: lowerIfSet(marketTemplateName),
});

interface BetClickReport extends MarketNames {
  betType: string;
  numberOfLegs: number;
  isLive: boolean;
}

/**
 * The names are spread on the top level, where report itself filters them. No inner given is
 * needed.
 */
export const trackMyBetsBetClick = (bet: BetClickReport): void =>
  report(EVENTS.MYBETS_BET_CLICK, () => ({
    bet_type: lower(bet.betType),
    ...marketNames(bet),
    number_of_legs: bet.numberOfLegs,
    is_live: bet.isLive,
  }));

interface ShareBetReport {
  settlementStatus: string;
  isLive: boolean;
  shareLocation: string;
  betType: string;
  shareDestination: string;
}

export const trackShareBet = (bet: ShareBetReport): void =>
  report(EVENTS.SHARE_BET, () => ({
    settlement_status: lower(bet.settlementStatus),
    is_live: bet.isLive,
    share_location: lower(bet.shareLocation),
    bet_type: lower(bet.betType),
    share_destination: lower(bet.shareDestination),
  }));

interface BetslipChangeReport extends MarketNames {
  changeType: string;
  timeToEventStart?: number;
  marketName?: string;
  isLive: boolean;
  isMicro?: boolean;
}

/**
 * Everything sits under selection, one level below report's filter, hence the inner given. The
 * change type is passed on in the caller's spelling.
 */
export const trackBetslipChanges = (change: BetslipChangeReport): void =>
  report(EVENTS.BETSLIP_CHANGES, () => ({
    selection: given({
      change_type: change.changeType,
      time_to_event_start: change.timeToEventStart,
      ...marketNames(change),
      market_name: lowerIfSet(change.marketName),
      is_live: change.isLive,
      is_micro: change.isMicro,
    }),
  }));

interface FlexSliderMove {
  correlationId?: string;
  error?: string;
  playerId?: string;
  sliderNewPosition: number;
  sliderMiddleMark: number;
}

/**
 * The three texts are always present: a missing one becomes an empty text where other events would
 * leave the field out. The error and the player id keep their case; only the correlation id is
 * lowered.
 */
export const trackFlexPayoutSliderMove = (move: FlexSliderMove): void =>
  report(EVENTS.FLEX_PAYOUT_SLIDER_MOVE, () => ({
    correlation_id_str: move.correlationId?.toLowerCase() ?? '',
    error_str: move.error ?? '',
    player_id_str: move.playerId ?? '',
    slider_new_position: move.sliderNewPosition,
    slider_middle_mark: move.sliderMiddleMark,
  }));

export const trackPayoutInputChange = (change: { value: string; selectionId: string }): void =>
  report(EVENTS.PAYOUT_INPUT_CHANGE, () => ({ value: change.value, selection_id: lower(change.selectionId) }));

interface OpenBetsViewReport {
  isCashOutButtonVisible: boolean;
  numOpenBets: number;
  isLiveBetsVisible: boolean;
}

/** Reads the view itself: it sums up a whole list of bets, and one odd value there would fail the page. */
export const trackOpenBetsView = (readView: () => OpenBetsViewReport): void =>
  report(EVENTS.OPEN_BETS_VIEW, () => {
    // Called inside the report and not by the caller, so an exception from it ends in attempt and
    // only the event is lost.
    const view = readView();
    return {
      is_cash_out_button_visible: view.isCashOutButtonVisible,
      num_open_bets: view.numOpenBets,
      is_live_bets_visible: view.isLiveBetsVisible,
    };
  });

interface SettledBetsViewReport {
  numSettledBets: number;
  /** In seconds. */
  timeSinceLastSettled?: number;
  settledRetailBetCount: number;
}

export const trackSettledBetsView = (readView: () => SettledBetsViewReport): void =>
  report(EVENTS.SETTLED_BETS_VIEW, () => {
    // Read inside the report for the same reason as in trackOpenBetsView. An unknown time since
    // the last settlement is dropped, whereas 0 seconds is kept.
    const view = readView();
    return {
      num_settled_bets: view.numSettledBets,
      time_since_last_settled: view.timeSinceLastSettled,
      settled_retail_bet_count: view.settledRetailBetCount,
    };
  });

export const trackCashoutRegistrationFailed = (failure: { betCount: number; failureReason: string }): void =>
  report(EVENTS.CASHOUT_REGISTRATION_FAILED, () => ({
    bet_count: failure.betCount,
    failure_reason: failure.failureReason,
  }));

/** The player's answer to changed odds. */
export const trackAcceptOddsMovementsModal = ({ changed }: { changed: boolean }): void =>
  report('accept_odds_movements_modal', () => ({ changed }));

export const trackOddsSettingsRoadblock = ({ loaded }: { loaded: boolean }): void =>
  report('odds_settings_roadblock', () => ({ loaded }));

export const trackAltLinesOpened = ({ isQuickBet }: { isQuickBet: boolean }): void =>
  report('alt_lines_opened', () => ({ is_quick_bet: isQuickBet }));

/**
 * Event ids are lowered before the duplicates go, so two spellings of one id count once. Two
 * selections from event "E1" give one event id but a selection_count of 2, so the lists may differ
 * in length.
 */
const cart = (straights: readonly StraightModel[]) => ({
  selection_ids: straights.map(({ selectionId }) => lower(selectionId)),
  event_ids: [...new Set(straights.map(({ eventId }) => lower(eventId)))],
  selection_count: straights.length,
});

/** Reports the betslip as it is after a selection has joined it and got its price. */
export const fireAddToCart = (): void => report('add_to_cart', () => cart(betslipStore$.straights.peek()));

/**
 * The removed models come from the caller, as this event is about them and not about what the
 * betslip holds, which fireAddToCart reads.
 */
export const fireRemoveFromCart = (removed: readonly StraightModel[]): void => {
  // An event for an empty removal would say that something left the cart, so none is sent.
  if (removed.length > 0) report('remove_from_cart', () => cart(removed));
};
