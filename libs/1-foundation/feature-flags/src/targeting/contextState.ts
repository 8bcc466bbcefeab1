import { getBrand } from '@varantis/core-buildtime-config';
import { isCanadianRegion } from '@varantis/core-jurisdiction';

const SHORT_CODES: Readonly<Record<string, string>> = {
  'brockfield-nevada': 'bq',
  'varantis-orlenza-online': 'vog',
  'quenmark-online-casino': 'qmk',
};

/** Every other brand is a variant of the first. */
const getBrandShortCode = (brandId: string): string =>
  Object.hasOwn(SHORT_CODES, brandId) ? SHORT_CODES[brandId]! : 'vrn';

/** The jurisdiction as flags are targeted at it. */
export function buildContextState(code: string): string {
  if (isCanadianRegion(code)) return `ca-${code}`;
  const brand = getBrandShortCode(getBrand());
  if (brand === 'bq') return `${code}-bq`;
  if (brand === 'qmk' && code === 'mi') return `${code}-qmk`;
  return code;
}
