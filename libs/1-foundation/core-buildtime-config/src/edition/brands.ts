/** The editions whose name other code asks for. */
export const BRANDS = {
  VARANTIS_CASINO: 'varantis-orlenza-online',
  QUENMARK: 'quenmark-online-casino',
  BQ: 'brockfield-nevada',
  VARANTIS: 'varantis-sportsbook',
} as const;

/** Whether an edition is a casino alone. */
export const isCasinoBrand = (brand?: string): boolean => brand === BRANDS.VARANTIS_CASINO || brand === BRANDS.QUENMARK;
