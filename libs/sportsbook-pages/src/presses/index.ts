export { useOnSelectionClicked, useOnMovingLineSelectionClicked, useOnQuickPickClicked } from './usePresses';
export { isMovedLine, toggleBetslipSelection, onSelectionClicked, onQuickPickClicked } from './presses';
export { isSelectedBuilder, movingLineIsSelectedBuilder, selectedSelectionIds$ } from './selectedState';
export {
  transformStandardToSelectionInput,
  addMovingLineData,
  transformMovingLineToSelectionInput,
  transformSingleEventLegToSelectionInput,
} from './selectionInputs';
export type { PressedButton } from './selectionInputs';
