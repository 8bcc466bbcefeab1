import { permissions } from '@varantis/platform';
import type { Position } from './types';

// Loaded with the first question: most starts know their state already.
const location = () => import('expo-location');

export async function getLastKnownPosition(maxAge: number): Promise<Position | null> {
  return (await (await location()).getLastKnownPositionAsync({ maxAge }))?.coords ?? null;
}

/** A fresh position, without a question to the player; null without permission. */
export async function getCurrentPosition(): Promise<Position | null> {
  if (!(await permissions.read('location')).granted) return null;
  return (await (await location()).getCurrentPositionAsync()).coords;
}

/** The name of the state or province at a position. */
export async function regionOf({ latitude, longitude }: Position): Promise<string | null> {
  const [first] = await (await location()).reverseGeocodeAsync({ latitude, longitude });
  return first?.region ?? null;
}
