import { availableJurisdictions } from '@varantis/core-buildtime-config';
import { JURISDICTION_DISPLAY_NAMES } from '../tables/displayNames';
import { OWN_APP_JURISDICTIONS } from '../tables/rules';

/** Position services write the capital in several ways; "Washington" alone is the state. */
const WASHINGTON_DC = [
  'dc',
  'd.c.',
  'district of columbia',
  'washington dc',
  'washington d.c.',
  'washington, dc',
  'washington, d.c.',
];

/** The code for the region of a position, when this edition may choose it by itself. */
export function detectedRegionToJurisdiction(region: string | null | undefined): string | null {
  const name = (region ?? '').trim().toLowerCase();
  if (!name) return null;
  const byName = () => Object.entries(JURISDICTION_DISPLAY_NAMES).find(([, display]) => display.toLowerCase() === name);
  const code = WASHINGTON_DC.includes(name) ? 'dc' : (byName()?.[0] ?? name);
  return availableJurisdictions.includes(code) && !OWN_APP_JURISDICTIONS.includes(code) ? code : null;
}
