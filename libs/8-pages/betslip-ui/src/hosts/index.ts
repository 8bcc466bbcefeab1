// All of the betslip's screens. The shell fetches them with the first selection.
export { BetslipDrawer } from '../drawer/BetslipDrawer';
export { MaxSelectionsModal } from '../drawer/MaxSelectionsModal';
export { runBetslipAction, useBetslipDrawer } from '../drawer/useBetslipDrawer';
export { FullBetslipOverlay } from '../fullBetslip/FullBetslipOverlay';
export { BetslipWebPanel } from '../panel/BetslipWebPanel';
export { BetPlacementSheet } from '../placement/BetPlacementSheet';
export type { BetslipPlayerProps } from '../actionArea/types';
export { PlacementErrorModal } from '../actionArea/PlacementErrorModal';
