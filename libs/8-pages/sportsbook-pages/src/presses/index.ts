export { useOnSelectionClicked, useOnMovingLineSelectionClicked } from './usePresses';
export { toggleBetslipSelection } from './presses';
export { isSelectedBuilder, movingLineIsSelectedBuilder } from './selectedState';
export { transformStandardToSelectionInput } from './selectionInputs';
export type { PressedButton } from './selectionInputs';
