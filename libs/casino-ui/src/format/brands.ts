export const BRANDS = {
  VARANTIS_CASINO: 'varantis-orlenza-online',
  QUENMARK: 'quenmark-online-casino',
  BQ: 'brockfield-nevada',
  VARANTIS: 'varantis-sportsbook',
} as const;

export const getProduct = (brand?: string): 'casino' | 'sportsbook' =>
  brand === BRANDS.VARANTIS_CASINO || brand === BRANDS.QUENMARK ? 'casino' : 'sportsbook';

export const getCurrencyCodeByRegion = (jurisdiction?: string): 'CAD' | 'USD' =>
  /^(on|ab)$/i.test(jurisdiction ?? '') ? 'CAD' : 'USD';

export const getCurrencySymbolByCode = (code?: string): string => (code?.toUpperCase() === 'CAD' ? 'C$' : '$');
