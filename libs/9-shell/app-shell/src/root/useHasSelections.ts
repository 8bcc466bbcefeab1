/*
 * Tells whether the betslip holds a selection, which starts its live prices.
 */
import { betslipStore$ } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';

export const useHasSelections = (): boolean => useValue(() => betslipStore$.selectionCount.get() > 0);
