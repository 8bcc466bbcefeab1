export { SLIDER_SELECTION_ID_DELIMETER, splitButtonId } from './selectionInput';
export type { SelectionInput } from './selectionInput';
