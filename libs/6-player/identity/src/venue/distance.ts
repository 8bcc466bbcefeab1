/*
 * Measures how far venues lie from a given point, words that distance for display and sorts by it.
 * The order comes from the metres, since rounded texts can be equal for different distances.
 */
import type { Position, TetheredRegLocation } from './tetheredReg';

const EARTH_DIAMETER_M = 12_742_000;
const MILE_M = 1609.344;
const MILE_FT = 5280;

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

function getMetersBetween(a: Position, b: Position): number {
  // Haversine formula: h runs from 0 for equal points to 1 for opposite ones. The diameter already
  // holds the factor 2 of the usual 2R, so one degree of latitude gives about 111,195 m.
  const h =
    Math.sin(toRadians(b.lat - a.lat) / 2) ** 2 +
    Math.cos(toRadians(a.lat)) * Math.cos(toRadians(b.lat)) * Math.sin(toRadians(b.lng - a.lng) / 2) ** 2;
  return EARTH_DIAMETER_M * Math.atan2(Math.sqrt(h), Math.sqrt(1 - h));
}

export function displayMetersInMilesOrFeet(meters: number): string | undefined {
  const miles = meters / MILE_M;
  if (Number.isNaN(miles)) return undefined;
  const isNear = miles < 1;
  // 100 m is 0.062 miles and becomes "328 feet away"; 4000 m is 2.49 miles and becomes "2 miles
  // away".
  const count = Math.round(isNear ? miles * MILE_FT : miles);
  const unit = isNear ? (count === 1 ? 'foot' : 'feet') : count === 1 ? 'mile' : 'miles';
  return `${count} ${unit} away`;
}

export interface NearbyLocation extends TetheredRegLocation {
  distanceInMeters: number;
  distanceToDisplay?: string;
}

/** The nearest first. */
export const sortAndAttachDistance = (venues: readonly TetheredRegLocation[], origin: Position): NearbyLocation[] =>
  venues
    .map((venue) => {
      const distanceInMeters = getMetersBetween({ lat: venue.latitude, lng: venue.longitude }, origin);
      return { ...venue, distanceInMeters, distanceToDisplay: displayMetersInMilesOrFeet(distanceInMeters) };
    })
    .sort((a, b) => a.distanceInMeters - b.distanceInMeters);
