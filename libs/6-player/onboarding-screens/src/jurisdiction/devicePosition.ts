import type { Position } from './types';

// Loaded with the first question: most starts know their state already.
const location = () => import('expo-location');

export async function getLastKnownPosition(maxAge: number): Promise<Position | null> {
  return (await (await location()).getLastKnownPositionAsync({ maxAge }))?.coords ?? null;
}

/** The name of the state or province at a position. */
export async function regionOf({ latitude, longitude }: Position): Promise<string | null> {
  const [first] = await (await location()).reverseGeocodeAsync({ latitude, longitude });
  return first?.region ?? null;
}
