/*
 * Picks a product, currency code or symbol, with sportsbook, USD and $ when nothing matches.
 */
import { isCasinoBrand } from '@varantis/core-buildtime-config';

export const getProduct = (brand?: string): 'casino' | 'sportsbook' => (isCasinoBrand(brand) ? 'casino' : 'sportsbook');

/**
 * The whole code must match: 'ON' gives CAD, 'ca-on' gives USD.
 */
export const getCurrencyCodeByRegion = (jurisdiction?: string): 'CAD' | 'USD' =>
  /^(on|ab)$/i.test(jurisdiction ?? '') ? 'CAD' : 'USD';

export const getCurrencySymbolByCode = (code?: string): string => (code?.toUpperCase() === 'CAD' ? 'C$' : '$');
