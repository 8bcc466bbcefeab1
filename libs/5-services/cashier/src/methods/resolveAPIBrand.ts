const API_BRANDS = new Map([
  ['vrn-casino', 'vog'],
  ['quenmark', 'qmk'],
]);

/** The payments service knows some brands by other names. */
export function resolveAPIBrand(brandKey: string): string {
  const key = brandKey.replace(/-uat$/, '');
  return API_BRANDS.get(key) ?? key;
}
