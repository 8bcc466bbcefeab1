import { getSettings } from '@varantis/core-buildtime-config';
import { fetchWithTimeout } from '@varantis/core-networking';
import { permissions } from '@varantis/platform';
import { z } from 'zod';
import type { Position } from './types';

const regionSchema = z.object({ region: z.string().nullish() });

const ask = (options: PositionOptions): Promise<Position> =>
  new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject, options);
  });

/** A browser has no memory of its own to ask: it hands out a recent position along with the fresh ones. */
export async function getLastKnownPosition(maxAge: number): Promise<Position | null> {
  if (!(await permissions.read('location')).granted) return null;
  return ask({ maximumAge: maxAge, timeout: 0 }).catch(() => null);
}

/** Browsers can't name a place. A kilometre more or less doesn't matter for a state, so no more is told. */
export async function regionOf({ latitude, longitude }: Position): Promise<string | null> {
  const query = new URLSearchParams({ lat: latitude.toFixed(2), lng: longitude.toFixed(2) });
  const response = await fetchWithTimeout(`${getSettings().splashApiBaseUrl}/us/location/region?${query}`);
  return response.ok ? (regionSchema.parse(await response.json()).region ?? null) : null;
}
