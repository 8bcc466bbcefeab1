/*
 * Loads the venues a player can visit from the content service and brings them into the app's own
 * shape. Brand and jurisdiction first become a filter key, the query returns the entries marked
 * with it, and these are checked one by one, so a bad entry costs only itself. Failures are
 * reported and end in an empty list, so a caller can't tell a failed load from a state without
 * venues.
 */
import { BRANDS, getBrand, getSettings } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { fetchContentEntries } from '@varantis/core-networking/content';
import { z } from 'zod';
import { reportJourneyError, TetheredMonitoringAction } from '@varantis/sign-up-journey/analytics';
import type { TetheredRegLocation } from './tetheredReg';

/**
 * A missing or mistyped text becomes an empty string, so it never costs the venue its place in the
 * list.
 */
const text = z.string().catch('');
const VenueEntrySchema = z.object({
  uid: z.string(),
  title: text,
  latitude: z.number(),
  longitude: z.number(),
  address: text,
  city: text,
  state: text,
  zip_code: text,
});
/**
 * The entries stay unknown here: a strict type would let one malformed venue fail the whole list.
 */
const VenueListSchema = z.object({ entries: z.array(z.unknown()).catch([]) });
export type VenueEntry = z.input<typeof VenueEntrySchema>;

/** Without a place on the map a venue is left out. */
export function normalizeEntry(entry: unknown): TetheredRegLocation | undefined {
  // A failed parse leaves an empty object, which the missing uid gives away on the next line.
  const { zip_code: zipCode = '', ...venue } = VenueEntrySchema.safeParse(entry).data ?? {};
  return 'uid' in venue ? ({ ...venue, zipCode } as TetheredRegLocation) : undefined;
}

/** The editions that have partners among the venues. */
const tetheredRegBrands: readonly string[] = ['vrn', 'bq', 'vrn-wa-ov'];

/** By which editors mark the venues of an edition and a state. */
export function getAppsFilterKey(brand: string, jurisdictionCode: string | null | undefined): string {
  const keys = new Map([
    [BRANDS.BQ, 'bq'],
    ['varantis-washington-orvanic', 'vrn-wa-ov'],
  ] as [string, string][]);
  // Some jurisdictions outrank the brand. BRANDS.BQ yields "vrn-pr" in "pr" but keeps "bq" in
  // "nv", where only the general "vrn" turns into "vrn-nv".
  const key = keys.get(brand) ?? 'vrn';
  if (jurisdictionCode === 'pr') return 'vrn-pr';
  if (jurisdictionCode === 'wa-ov') return 'vrn-wa-ov';
  if (jurisdictionCode === 'nv' && key === 'vrn') return 'vrn-nv';
  return tetheredRegBrands.includes(key) ? key : '';
}

const report = { metric: TetheredMonitoringAction.REG_LOCATIONS, screen: 'tethered' };

/** The venues of the edition in the state at hand; none when they can't be had. */
export async function fetchTetheredRegLocations(): Promise<TetheredRegLocation[]> {
  try {
    const apps = getAppsFilterKey(getBrand(), getCurrentJurisdiction()?.jurisdictionCode);
    if (!apps) return [];
    const { registrationContentKey, registrationContentToken } = getSettings();
    const answer = await fetchContentEntries({
      stack: { apiKey: registrationContentKey, accessToken: registrationContentToken },
      contentType: 'tetheredreglocation',
      query: { apps },
    });
    // An HTTP refusal is reported here with its status; whatever throws, such as a lost connection
    // or an unreadable body, goes to the catch below.
    if (!answer.ok) {
      const error = new Error(`Contentstack tethered locations fetch failed: ${answer.status}`);
      reportJourneyError(error, { ...report, result: 'Failure', context: { httpStatusCode: answer.status } });
      return [];
    }
    const { entries } = VenueListSchema.parse(await answer.json());
    return entries.map(normalizeEntry).filter((venue) => venue !== undefined);
  } catch (error) {
    reportJourneyError(error instanceof Error ? error : new Error(String(error)), report);
    return [];
  }
}
