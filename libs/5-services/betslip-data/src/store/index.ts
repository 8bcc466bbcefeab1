// Loaded on the first visit: state only. The actions, and all that they need, are in the main entry point.
export { coolOffState$, setCoolOffActive } from '../config/coolOff';
export {
  betslipStore$,
  getBetslipStateId,
  setOddsPreference,
  setFullBetslipSegment,
  setBetDetailsHasError,
  setMaxSelectionsAlertPending,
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
  resolvedSegment$,
  selectActiveSegmentModels,
  selectOfferedRoundRobins,
} from './selectors';
export type { SegmentModels } from './selectors';
export {
  askForNewBets,
  deeplinkHydrationLoading$,
  clearCloseFullBetslipRequest,
  clearOpenFullBetslipRequest,
  clearSwitchToBetslipTabRequest,
  clearSwitchToSavedBetsTabRequest,
  closeFullBetslipRequest$,
  fullBetslipOpenStartTime,
  newBetsAskedFor$,
  openFullBetslipRequest$,
  requestCloseFullBetslip,
  requestOpenFullBetslip,
  requestSwitchToBetslipTab,
  requestSwitchToSavedBetsTab,
  switchToBetslipTabRequest$,
  switchToSavedBetsTabRequest$,
} from './uiRequests';
export { placeWagerStore$, resetPlaceWager, setPlacementState } from './placeWagerStore';
export type { PlacementState } from './placeWagerStore';
