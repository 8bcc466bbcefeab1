import { appOnlyDownloadUrls, availableJurisdictions, supportConfig } from '@varantis/core-buildtime-config';
import { openUrl, platformNow } from '@varantis/platform';
import { parseRegionParam } from '../region/parseRegionParam';
import { OWN_APP_JURISDICTIONS, webDisabledJurisdictions } from '../tables/rules';
import {
  crossStateRequestedAt$,
  jurisdictionRestoring$,
  makeCurrent,
  peekCode,
  resetJurisdictionState,
} from './jurisdictionState';
import { readPersistedJurisdiction, writePersistedJurisdiction } from './persistedJurisdiction';
import { replacePage } from './replacePage';

type CrossStateActivationHandler = (code: string) => void;
type JurisdictionEventLogger = (event: { name: string; parameters: Record<string, string> }) => void;

/** Once a player or an address has chosen, a saved choice that is read later no longer counts. */
let userChoseJurisdiction = false;
let crossStateActivationHandler: CrossStateActivationHandler | undefined;
let logEvent: JurisdictionEventLogger | undefined;
/** What the page's address named when a choice was last made. */
let regionPassedOver: string | undefined;

/** While a player is logged in, another jurisdiction is a question for their account, not a setting. */
export function registerCrossStateActivationHandler(handler?: CrossStateActivationHandler | null): void {
  crossStateActivationHandler = handler ?? undefined;
}

/** Start-up hands over analytics, which lies above this library. */
export function registerJurisdictionEventLogger(logger?: JurisdictionEventLogger | null): void {
  logEvent = logger ?? undefined;
}

/** What others registered may fail; the choice of a jurisdiction never does. */
function attempt(what: string, work: () => unknown): void {
  const tell = (error: unknown) => console.warn(`[core-jurisdiction] ${what} failed:`, error);
  try {
    void Promise.resolve(work()).catch(tell);
  } catch (error) {
    tell(error);
  }
}

/** A phone has no address. */
const regionOfAddress = () => parseRegionParam(new URLSearchParams(globalThis.location?.search).getAll('region'));

function choose(code: string | null): void {
  userChoseJurisdiction = true;
  regionPassedOver = regionOfAddress();
  jurisdictionRestoring$.set(false);
  makeCurrent(code, code ? 'manual' : null);
  writePersistedJurisdiction(code);
}

/** The player's pick. An empty one goes back to national mode. */
export function selectJurisdiction(
  state: string | null,
  options: { onCrossStateActivation?: CrossStateActivationHandler } = {},
): void {
  const current = peekCode();
  const picked = state || null;
  if (picked === current) return;

  if (picked && OWN_APP_JURISDICTIONS.includes(picked)) {
    const download = Object.hasOwn(appOnlyDownloadUrls, picked) ? appOnlyDownloadUrls[picked] : undefined;
    if (download) void openUrl(download, { browser: 'system' });
    return;
  }

  const code = picked ?? '';
  const handler = options.onCrossStateActivation ?? crossStateActivationHandler;
  if (handler) {
    crossStateRequestedAt$.set(platformNow());
    const parameters = { state: code, previous_state: current ?? '' };
    attempt('Reporting a pick', () => logEvent?.({ name: 'cross_state', parameters }));
    attempt('Cross-state activation', () => handler(code));
    return;
  }
  attempt('Reporting a pick', () => logEvent?.({ name: 'jurisdiction_selected', parameters: { state: code } }));
  choose(picked);
}

/**
 * For those who have already decided: links, cross-state activation, developer tools. It is kept
 * like a pick, or a restart would undo the change for which a player was logged out.
 */
export const setCurrentJurisdiction = (code: string | null): void => choose(code);

/** From the device's position. Not kept: the next start looks again, and a saved choice is stronger. */
export const setDetectedJurisdiction = (code: string): void => makeCurrent(code, 'detected');

/** The player asked to be where the device is, which ends an earlier pick. */
export function followDeviceLocation(code: string): void {
  userChoseJurisdiction = true;
  setDetectedJurisdiction(code);
  writePersistedJurisdiction(null);
}

/**
 * The region of a web address. Check the code with parseRegionParam before it gets here. After an outage a browser
 * opens the same address again, which must not undo what the player has chosen meanwhile.
 */
export function applyJurisdictionFromUrl(code: string | null | undefined): void {
  if (!code) return;
  if (webDisabledJurisdictions.includes(code)) replacePage(`${supportConfig.helpBaseUrl}/${code}/welcome`);
  else if (code !== regionPassedOver) choose(code);
}

/** Restores the last choice; true when it became current. Never rejects, and may run again. */
export async function hydratePersistedJurisdiction(): Promise<boolean> {
  const saved = (await readPersistedJurisdiction())?.toLowerCase();
  const restores = !userChoseJurisdiction && saved !== undefined && availableJurisdictions.includes(saved);
  if (restores) makeCurrent(saved, 'manual');
  jurisdictionRestoring$.set(false);
  return restores;
}

/** Back to a fresh start of the edition that the settings name now. */
export function resetJurisdictionForTests(): void {
  userChoseJurisdiction = false;
  crossStateActivationHandler = undefined;
  logEvent = undefined;
  regionPassedOver = undefined;
  resetJurisdictionState();
}
