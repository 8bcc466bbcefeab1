import { getBrand } from '@varantis/core-buildtime-config';

export function detectPlatform(): string {
  const brand = getBrand();
  if (brand === 'varantis-orlenza-online') return 'casino-orlenza-rn-android';
  if (brand === 'quenmark-online-casino') return 'casino-quenmark-rn-android';
  return 'rn-android';
}
