/*
 * Maps a brand to its product, a region to its currency, and a currency code to its sign, where
 * all but CAD count as USD.
 */
import { isCasinoBrand } from '@varantis/core-buildtime-config';
import { CURRENCY_SYMBOLS, type Currency, resolveCurrency } from '@varantis/core-jurisdiction';

export const getProduct = (brand?: string): 'casino' | 'sportsbook' => (isCasinoBrand(brand) ? 'casino' : 'sportsbook');

export const getCurrencyCodeByRegion = (jurisdiction = ''): Currency => resolveCurrency(jurisdiction);

export const getCurrencySymbolByCode = (code?: string): string =>
  CURRENCY_SYMBOLS[code?.toUpperCase() === 'CAD' ? 'CAD' : 'USD'];
