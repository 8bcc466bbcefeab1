import { CURRENCY_SYMBOLS } from '@varantis/platform';
import { isCanadianRegion } from '../tables/rules';
import { peekCode } from './jurisdictionState';

export type Currency = 'USD' | 'CAD';

/** What players are paid in: of a jurisdiction or, without a code, of the current one. */
export const currencyOf = (code?: string | null): Currency => (isCanadianRegion(code ?? peekCode()) ? 'CAD' : 'USD');

/** "$", or "C$" in Canada. Whatever writes an amount takes its sign from here. */
export const dollarSign = (code?: string | null): string => CURRENCY_SYMBOLS[currencyOf(code)]!;
