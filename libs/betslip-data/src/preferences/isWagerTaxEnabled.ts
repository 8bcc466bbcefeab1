import { OpenFeature } from '@varantis/feature-flags';

/** Asked on every call: the flag may change while a bet is being written. */
export const isWagerTaxEnabled = (): boolean => OpenFeature.getClient().getBooleanValue('ff_enableBetTax', false);
