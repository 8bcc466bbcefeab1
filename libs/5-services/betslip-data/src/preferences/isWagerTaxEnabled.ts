import { getFlag } from '@varantis/feature-flags';

/** Asked on every call: the flag may change while a bet is being written. */
export const isWagerTaxEnabled = (): boolean => getFlag('ff_enableBetTax');
