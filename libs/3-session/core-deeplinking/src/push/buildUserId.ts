import type { BrandId } from '@varantis/core-buildtime-config';

const SUFFIXES: readonly { jurisdiction: string; brand?: BrandId; suffix: string }[] = [
  { jurisdiction: 'mi', brand: 'quenmark-online-casino', suffix: 'QMKMI' },
  { jurisdiction: 'wa-ov', suffix: 'WAOV' },
  { jurisdiction: 'nv', brand: 'brockfield-nevada', suffix: 'NVBQ' },
  { jurisdiction: 'nv', suffix: 'NVVRN' },
];

/** One player has an account per state, and the push service knows each as a user of its own. */
export function buildUserId(
  externalId: string | null | undefined,
  jurisdictionCode: string | null | undefined,
  brandId: string,
): string | undefined {
  if (!externalId || !jurisdictionCode) return undefined;
  const code = jurisdictionCode.toLowerCase();
  const special = SUFFIXES.find(({ jurisdiction, brand }) => jurisdiction === code && (!brand || brand === brandId));
  return `${externalId}${special?.suffix ?? code.toUpperCase()}`;
}
