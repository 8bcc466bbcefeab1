import { isCasinoBrand } from '@varantis/core-buildtime-config';
import { CURRENCY_SYMBOLS, type Currency, currencyOf } from '@varantis/core-jurisdiction';

export const getProduct = (brand?: string): 'casino' | 'sportsbook' => (isCasinoBrand(brand) ? 'casino' : 'sportsbook');

export const getCurrencyCodeByRegion = (jurisdiction = ''): Currency => currencyOf(jurisdiction);

export const getCurrencySymbolByCode = (code?: string): string =>
  CURRENCY_SYMBOLS[code?.toUpperCase() === 'CAD' ? 'CAD' : 'USD'];
