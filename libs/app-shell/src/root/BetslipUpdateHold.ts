import { betslipStore$ } from '@varantis/betslip-data/store';
import { useUpdateHold } from '@varantis/core-updates';
import { useValue } from '@varantis/state';

/** An update restarts the app, which would empty the betslip. */
export function BetslipUpdateHold(): null {
  useUpdateHold(
    useValue(() => betslipStore$.selectionCount.get() > 0),
    'betslip-in-progress',
  );
  return null;
}
