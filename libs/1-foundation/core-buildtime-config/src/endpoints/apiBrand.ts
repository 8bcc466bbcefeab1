import { getBrand, isNftBuild } from '../edition/context';

/** The brand segment of sportsbook paths. It goes by words in the brand id, not by the brand key. */
export function getSportsbookApiBrand(): string {
  if (isNftBuild()) return 'nft';
  const brand = getBrand();
  if (brand.includes('brockfield')) return 'bq';
  return brand.includes('quenmark') ? 'qmk' : 'vrn';
}

/** Flags know the second casino brand in Michigan only. */
export function getFlagBrand(jurisdictionCode: string): string {
  const brand = getSportsbookApiBrand();
  return brand === 'qmk' && jurisdictionCode !== 'mi' ? 'vrn' : brand;
}

export const brandApiConfig = {
  /** The code is accepted for editions whose brand differs by jurisdiction; none does today. */
  resolveApiBrand: (_jurisdictionCode?: string | null): string => getSportsbookApiBrand(),
};
