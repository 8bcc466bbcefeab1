/*
 * Finds out which travel apps can take the player to a venue and opens the chosen one. The same
 * deep link serves both steps: it is first used to ask whether an app is there, then to start it
 * with the destination filled in.
 */
import { getSettings } from '@varantis/core-buildtime-config';
import { canOpenUrl, openUrl } from '@varantis/platform';
import type { Position } from './tetheredReg';

const LABELS = { apple_maps: 'Apple Maps', google_maps: 'Google Maps', uber: 'Uber', lyft: 'Lyft' } as const;
export type MapAppId = keyof typeof LABELS;

export interface MapApp {
  id: MapAppId;
  label: string;
}

/**
 * The order here is the order of the offer: getAvailableMapApps drops entries but doesn't
 * rearrange them.
 */
const getCandidateApps = (): readonly MapAppId[] => ['google_maps', 'uber', 'lyft'];

function buildDeepLink(id: MapAppId, { lat, lng }: Position): string {
  // For 36.1, -115.2 the Lyft link ends in
  // "destination[latitude]=36.1&destination[longitude]=-115.2".
  const links = {
    apple_maps: `maps://?daddr=${lat},${lng}`,
    google_maps: `${getSettings().mapAppLinkOrigin}/maps?daddr=${lat},${lng}`,
    uber: `uber://?action=setPickup&dropoff[latitude]=${lat}&dropoff[longitude]=${lng}`,
    lyft: `lyft://ridetype?destination[latitude]=${lat}&destination[longitude]=${lng}`,
  };
  return links[id];
}

const getWebFallbackUrl = ({ lat, lng }: Position): string =>
  `${getSettings().mapDirectionsOrigin}/maps/dir/?api=1&destination=${lat},${lng}`;

/** Those of the apps that are installed. */
export async function getAvailableMapApps(destination: Position): Promise<MapApp[]> {
  // The apps are queried at the same time. Each yields a list of one or none, which flat() joins.
  const apps = await Promise.all(
    getCandidateApps().map(async (id) =>
      (await canOpenUrl(buildDeepLink(id, destination))) ? [{ id, label: LABELS[id] }] : [],
    ),
  );
  return apps.flat();
}

/** Without an app, or when it doesn't open, the way is shown in the browser. */
export async function openInMapApp(id: MapAppId | null, destination: Position): Promise<void> {
  // A null id skips straight to the browser, and so does a link that openUrl reports as not
  // opened.
  if (id && (await openUrl(buildDeepLink(id, destination), { browser: 'system' }))) return;
  await openUrl(getWebFallbackUrl(destination), { browser: 'system' });
}
