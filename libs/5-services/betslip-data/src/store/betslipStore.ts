import { isCanadianRegion, jurisdiction$ } from '@varantis/core-jurisdiction';
import { generateUUID } from '@varantis/platform';
import type { OddsFormat } from '@varantis/sportsbook-shared';
import { observable, observe, type Observable } from '@varantis/state';

import type { ODDS_PREFERENCE_VALUES, VIEW_TO_DISPLAY_VALUES } from '../api/values';
import type { BetslipError, BetslipSegment, ParlayModel, RoundRobinModel, StraightModel, TeaserModel } from './models';

export type OddsPreference = (typeof ODDS_PREFERENCE_VALUES)[number];

export interface BetslipState {
  /** In the order of adding. */
  straights: StraightModel[];
  /** Computed; never written. */
  selectionCount: number;
  /** The super parlay, which is built from groups of legs, first. */
  parlays: ParlayModel[];
  roundRobins: RoundRobinModel[];
  teaser: TeaserModel | undefined;
  currency: 'USD' | 'CAD';
  /** Not the player's choice, which is in `userPreferences$`. */
  oddsFormat: OddsFormat;
  oddsPreference: OddsPreference;
  activeTab: (typeof VIEW_TO_DISPLAY_VALUES)[number];
  /** As chosen. What shows is `resolvedSegment$`. */
  fullBetslipSegment: BetslipSegment;
  pendingPriceOrLineChange: boolean;
  /**
   * Why a bonus was taken off: it is gone, Flex Parlay was switched on, a selection came or went, or the player was
   * logged out. Told until the bets are changed or placed.
   */
  lostOffer: 'unavailable' | 'flex' | 'selections' | 'logout' | null;
  /** The back-end's word on the whole betslip. */
  bettable: boolean;
  /** Round robins are on offer. */
  multiLineAvailable: boolean;
  betDetailsHasError: boolean;
  errors?: BetslipError[];
  rewardCreditsBalance: number;
  isUserBannedFromCR: boolean;
  betWithRewardCreditsAllowed: boolean;
  rewardCreditBalance: number | null;
  /** By bonus id. */
  boostLadders: Record<string, unknown>;
  isBetBuildingLoading: boolean;
  /** `id` is a parlay's id or a round robin's type. */
  activeEditingTarget: { id: string; field: 'wager' | 'win' } | null;
  /** New whenever the betslip has been emptied. */
  betslipStateId: string;
  maxSelectionsAlertPending: boolean;
  pendingTaxRecalculation: boolean;
  /** Selections came as a flex bet, and flex is still to be switched on for their parlay. */
  pendingFlexAutoEnable: boolean;
}

const UI_DEFAULTS = {
  activeTab: 'straights',
  fullBetslipSegment: 'straight',
  pendingPriceOrLineChange: false,
  lostOffer: null,
  multiLineAvailable: false,
  betDetailsHasError: false,
} satisfies Partial<BetslipState>;

export const betslipStore$: Observable<BetslipState> = observable<BetslipState>({
  straights: [],
  selectionCount: (): number => betslipStore$.straights.get().length,
  parlays: [],
  roundRobins: [],
  teaser: undefined,
  currency: 'USD',
  oddsFormat: 'american',
  oddsPreference: 'notYetSelected',
  ...UI_DEFAULTS,
  bettable: true,
  rewardCreditsBalance: 0,
  isUserBannedFromCR: false,
  betWithRewardCreditsAllowed: false,
  rewardCreditBalance: null,
  boostLadders: {},
  isBetBuildingLoading: false,
  activeEditingTarget: null,
  betslipStateId: generateUUID(),
  maxSelectionsAlertPending: false,
  pendingTaxRecalculation: false,
  pendingFlexAutoEnable: false,
});

observe(() => betslipStore$.currency.set(isCanadianRegion(jurisdiction$.jurisdictionCode.get()) ? 'CAD' : 'USD'));

/** The bets as they are now. */
export type Bets = Pick<BetslipState, 'straights' | 'parlays' | 'roundRobins'> & Partial<Pick<BetslipState, 'teaser'>>;

export const peekBets = (): Bets => ({
  straights: betslipStore$.straights.peek(),
  parlays: betslipStore$.parlays.peek(),
  roundRobins: betslipStore$.roundRobins.peek(),
  teaser: betslipStore$.teaser.peek(),
});

export const getBetslipStateId = (): string => betslipStore$.betslipStateId.peek();
export const resetBetslipStateId = (): void => betslipStore$.betslipStateId.set(generateUUID());

export const setOddsPreference = (preference: OddsPreference): void => betslipStore$.oddsPreference.set(preference);
export const setActiveTab = (tab: BetslipState['activeTab']): void => betslipStore$.activeTab.set(tab);
export const setFullBetslipSegment = (segment: BetslipSegment): void => betslipStore$.fullBetslipSegment.set(segment);
export const setPendingPriceOrLineChange = (isPending: boolean): void =>
  betslipStore$.pendingPriceOrLineChange.set(isPending);
export const setErrors = (errors: BetslipError[] | undefined): void => betslipStore$.errors.set(errors);
export const setMultiLineAvailable = (isAvailable: boolean): void => betslipStore$.multiLineAvailable.set(isAvailable);
export const setBetDetailsHasError = (hasError: boolean): void => betslipStore$.betDetailsHasError.set(hasError);
export const setMaxSelectionsAlertPending = (isPending: boolean): void =>
  betslipStore$.maxSelectionsAlertPending.set(isPending);

export function resetUI(): void {
  betslipStore$.assign(UI_DEFAULTS);
}
