export {
  addSelection,
  addSelections,
  clearAll,
  MAX_BETSLIP_SELECTIONS,
  removeSelection,
  removeSelections,
  removeSuspendedSelections,
} from './store/betslip-actions';
export { getStraight, hasSelection } from './store/straights';
