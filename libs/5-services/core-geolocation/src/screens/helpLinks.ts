/*
 * Builds the two links for a player whose computer lacks the location software: the installer for
 * a state and system, or the help page of the region. Both reduce the state's code with
 * normalizePlcRegion first, so "NJ-pam" and "nj" lead to the same place.
 */
import { getPamRegionCountryState, getSettings } from '@varantis/core-buildtime-config';

/** "PLC" is Player Location Check, the vendor's software for computers. */
const PLC_VERSION = '4.3.0.0';

type PlcOs = 'mac' | 'win';

export const normalizePlcRegion = (code: string): string => code.toLowerCase().replace(/-pam$/, '');

/** The setting reads "nj=<id> wy.win=<id> wy.mac=<id>": an id for each state, or one for each system. */
function resolveInstallerId(state: string, os: string | null, override?: string): string | undefined {
  const entries = getSettings().geolocationInstallerIds.split(' ');
  const idOf = (key: string) => entries.find((entry) => entry.startsWith(`${key}=`))?.slice(key.length + 1);
  const region = normalizePlcRegion(state);
  // For wy on a Mac this tries "wy", "wy.mac", then "wy.win", so a state with a single id serves
  // both systems.
  return override ?? idOf(region) ?? idOf(`${region}.${os}`) ?? idOf(`${region}.win`);
}

const buildPlcUrl = (id: string, os: PlcOs): string =>
  `${getSettings().geolocationInstallerOrigin}/installer/url/?version=${PLC_VERSION}&os=${os}&id=${encodeURIComponent(id)}`;

export function detectPlcOs(): PlcOs | null {
  const userAgent = (globalThis.navigator?.userAgent as string | undefined)?.toLowerCase() ?? '';
  return (['mac', 'win'] as const).find((os) => userAgent.includes(os)) ?? null;
}

export function regionGeoSoftwareDownloadUrl({ state, os }: { state: string; os: PlcOs }): string | null {
  const id = resolveInstallerId(state, os);
  // No id means no link, and the screen falls back to the help page.
  return id ? buildPlcUrl(id, os) : null;
}

export function regionGeoComplianceHelpUrl({ state }: { state: string }): string {
  const { country, state: region } = getPamRegionCountryState(normalizePlcRegion(state));
  return `${getSettings().mainWebOrigin}/sportsbook-and-casino/${country}/${region}/getting-started/geo-comply`;
}
