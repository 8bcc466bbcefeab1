/**
 * The index is expo-device's numeric device type, so the order must stay: 2 gives TABLET, 7 gives
 * UNKNOWN, null gives undefined.
 */
const NAMES = ['UNKNOWN', 'PHONE', 'TABLET', 'DESKTOP', 'TV'];

export const deviceTypeName = (code: number | null | undefined): string | undefined =>
  code === null || code === undefined ? undefined : (NAMES[code] ?? 'UNKNOWN');
