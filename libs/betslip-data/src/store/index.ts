// Loaded on the first visit: state only. The actions, and all that they need, are in the main entry point.
export { coolOffState$, setCoolOffActive } from '../config/coolOff';
export {
  betslipStore$,
  getBetslipStateId,
  resetBetslipStateId,
  setOddsPreference,
  setActiveTab,
  setFullBetslipSegment,
  setPendingPriceOrLineChange,
  setErrors,
  setMultiLineAvailable,
  setBetDetailsHasError,
  setMaxSelectionsAlertPending,
  resetUI,
} from './betslipStore';
export type { BetslipState } from './betslipStore';
export { getSlipSymbol } from './currency';
export type {
  ActiveField,
  BetslipBonus,
  BetslipPrice,
  CombinationErrorViewModel,
  ErrorSelection,
  FlexState,
  Suspension,
  BetslipSegment,
  Bet,
  FreebetToken,
  StraightModel,
  ParlayModel,
  RoundRobinModel,
  TeaserModel,
  BetslipError,
} from './models';
export {
  selectionsById$,
  selectionIdKey$,
  movingLineEligibleIdKey$,
  selectParlays,
  resolvedSegment$,
  selectActiveSegmentModels,
} from './selectors';
export type { SegmentModels } from './selectors';
export {
  deeplinkHydrationLoading$,
  clearCloseFullBetslipRequest,
  clearOpenFullBetslipRequest,
  clearSwitchToBetslipTabRequest,
  clearSwitchToSavedBetsTabRequest,
  closeFullBetslipRequest$,
  fullBetslipOpenStartTime,
  openFullBetslipRequest$,
  requestCloseFullBetslip,
  requestOpenFullBetslip,
  requestSwitchToBetslipTab,
  requestSwitchToSavedBetsTab,
  setFullBetslipOpenStartTime,
  switchToBetslipTabRequest$,
  switchToSavedBetsTabRequest$,
} from './uiRequests';
export { placeWagerStore$, resetPlaceWager, setPlacementState, shouldAutoAcceptOddsChange } from './placeWagerStore';
export type { PlacementState } from './placeWagerStore';
