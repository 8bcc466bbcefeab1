import { betslipStore$, setBetDetailsHasError, setErrors } from './betslipStore';
import type { BetBuildingTrigger } from '../quotes';

type Pricing = typeof import('./mergeQuote');

/** When the last selections were added; 0 once it is reported how long their price took. */
export const addition = { startedAt: 0 };

export function failToQuote(message = 'Unable to update your betslip'): void {
  betslipStore$.isBetBuildingLoading.set(false);
  betslipStore$.pendingTaxRecalculation.set(false);
  setBetDetailsHasError(true);
  setErrors([{ errorStatus: 'ERROR', message }]);
}

/**
 * Most visits put nothing on the betslip, and all but the pages' own part of it is fetched with the first
 * selection. Calls keep their order.
 */
export function withPricing(work: (pricing: Pricing) => void, onFailure = () => {}): void {
  import('./mergeQuote').then(work, onFailure);
}

/** Has the betslip priced. Several changes in a row make one request. */
export const requestQuote = (trigger: BetBuildingTrigger): void =>
  withPricing(({ price }) => price(trigger), failToQuote);

/** As `requestQuote`, where the betslip shows that it waits. */
export function awaitQuote(): void {
  betslipStore$.isBetBuildingLoading.set(true);
  requestQuote('immediate');
}
