import type { Position } from './tetheredReg';

/** The capital, or where most people of a state live. */
const COORDINATES = new Map<string, [lat: number, lng: number]>([
  ['ab', [51.05, -114.07]],
  ['az', [33.45, -112.07]],
  ['co', [39.74, -104.99]],
  ['dc', [38.91, -77.04]],
  ['ia', [41.59, -93.62]],
  ['il', [41.88, -87.63]],
  ['in', [39.77, -86.16]],
  ['ks', [39.05, -95.68]],
  ['ky', [38.25, -85.76]],
  ['la', [29.95, -90.07]],
  ['ma', [42.36, -71.06]],
  ['md', [39.29, -76.61]],
  ['me', [43.66, -70.26]],
  ['mi', [42.33, -83.05]],
  ['mo', [38.63, -90.2]],
  ['ms', [32.3, -90.18]],
  ['nc', [35.23, -80.84]],
  ['nj', [40.22, -74.76]],
  ['nv', [36.17, -115.14]],
  ['ny', [40.71, -74.01]],
  ['oh', [39.96, -83.0]],
  ['on', [43.65, -79.38]],
  ['pa', [39.95, -75.17]],
  ['pr', [18.47, -66.11]],
  ['tn', [36.16, -86.78]],
  ['va', [37.54, -77.44]],
  ['wa-ov', [47.61, -122.33]],
  ['wv', [38.35, -81.63]],
  ['wy', [41.14, -104.82]],
]);

/** The middle of the country, for whoever has chosen no state. */
const COUNTRY: [number, number] = [39.83, -98.58];

export function getCoordinatesForRegion(jurisdictionCode: string | null | undefined): Position {
  const [lat, lng] = COORDINATES.get(jurisdictionCode ?? '') ?? COUNTRY;
  return { lat, lng };
}
