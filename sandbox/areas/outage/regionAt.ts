/** A few places for each region: the nearest one wins, which is good enough to try the app out. */
const places: [region: string, latitude: number, longitude: number][] = [
  ['Arizona', 33.4, -112.1],
  ['Colorado', 39.7, -105],
  ['Connecticut', 41.8, -72.7],
  ['District of Columbia', 38.9, -77],
  ['Illinois', 41.9, -87.7],
  ['Illinois', 39.8, -89.6],
  ['Indiana', 39.8, -86.2],
  ['Iowa', 41.6, -93.6],
  ['Kansas', 38.5, -98],
  ['Kentucky', 38.2, -85.2],
  ['Louisiana', 30.5, -91.2],
  ['Maine', 44.6, -69.5],
  ['Maryland', 39.3, -76.6],
  ['Massachusetts', 42.3, -71.6],
  ['Michigan', 42.7, -84.5],
  ['Mississippi', 32.3, -90.2],
  ['Mississippi', 30.4, -89],
  ['Missouri', 38.6, -92.2],
  ['Nevada', 36.2, -115.1],
  ['New Jersey', 40.2, -74.5],
  ['New York', 40.8, -73.9],
  ['New York', 43, -76.1],
  ['North Carolina', 35.6, -79.4],
  ['Ohio', 40, -83],
  ['Ontario', 43.7, -79.4],
  ['Ontario', 45.4, -75.7],
  ['Oregon', 44.1, -121.5],
  ['Pennsylvania', 40, -75.4],
  ['Pennsylvania', 40.4, -80],
  ['Tennessee', 35.9, -86.4],
  ['Texas', 31, -98],
  ['Vermont', 44.2, -72.6],
  ['Virginia', 37.5, -78],
  ['Washington', 47.4, -121],
  ['West Virginia', 38.6, -80.9],
  ['Wyoming', 43, -107.5],
  ['California', 36.8, -119.8],
  ['Florida', 28, -82],
  ['Georgia', 32.8, -83.6],
  ['Alabama', 32.8, -86.8],
];

/**
 * Gives the region of the nearest listed place, or null when none is near enough. For 40.7, -74
 * the New York place at 40.8, -73.9 scores about 0.016 and the New Jersey one about 0.4, so New
 * York wins.
 */
export function regionAt(latitude: number, longitude: number): string | null {
  // A missing query value arrives here as NaN, which would make every comparison below
  // meaningless.
  if (!Number.isFinite(latitude) || !Number.isFinite(longitude)) return null;
  // Degrees of longitude are shorter than those of latitude up here.
  const distance = (at: number, along: number) => (at - latitude) ** 2 + ((along - longitude) * 0.78) ** 2;
  // Sorting works on a copy because sort reorders in place and the list is shared by all calls. On
  // a tie the place listed first wins.
  const [nearest] = [...places].sort((one, other) => distance(one[1], one[2]) - distance(other[1], other[2]));
  // Distances stay squared, so 16 means four degrees of latitude, or about 5.1 of longitude after
  // the 0.78 scaling.
  return nearest && distance(nearest[1], nearest[2]) < 16 ? nearest[0] : null;
}
