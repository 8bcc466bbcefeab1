import { getCurrencySymbol } from '../math/money';
import { betslipStore$ } from './betslipStore';

/** Of the money that bets are placed with here. */
export const getSlipSymbol = (): string => getCurrencySymbol(betslipStore$.currency.get());
