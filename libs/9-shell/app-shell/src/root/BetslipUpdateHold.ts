import { useUpdateHold } from '@varantis/core-updates';
import { useHasSelections } from './useHasSelections';

/** An update restarts the app, which would empty the betslip. */
export function BetslipUpdateHold(): null {
  useUpdateHold(useHasSelections(), 'betslip-in-progress');
  return null;
}
