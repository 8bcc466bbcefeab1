import { editions } from '../edition/editions';
import { defaultSettings, type Settings } from './defaults';
import { RUNTIME_ENVS } from './types';

export interface SettingsSource {
  /** Named in the sentence about what could not be read. */
  name: string;
  value: unknown;
}

const ALLOWED: Partial<Record<keyof Settings, readonly string[]>> = {
  edition: Object.keys(editions),
  runtimeEnv: RUNTIME_ENVS,
  tempSbkEnvironment: ['test', 'cert'],
};

function toRecord(value: unknown): Record<string, unknown> | null {
  const parsed: unknown = typeof value === 'string' ? parse(value) : value;
  return typeof parsed === 'object' && parsed !== null && !Array.isArray(parsed)
    ? (parsed as Record<string, unknown>)
    : null;
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

/** Addresses are put together by appending, so none may end in a slash. */
const withoutEndSlash = (key: string, value: unknown) =>
  typeof value === 'string' && /(Origin|Url|Root)$/.test(key) ? value.replace(/\/+$/, '') : value;

/**
 * Lays the sources over the defaults, later ones winning. What can't be read keeps the value below
 * it and is told in one sentence: an app with one wrong setting still starts and says so. The
 * sentence names the setting, never its value, which may be a secret.
 */
export function readSettings(sources: readonly SettingsSource[]): { settings: Settings; problem: string | null } {
  const settings: Record<string, unknown> = { ...defaultSettings };
  const unread: string[] = [];
  for (const { name, value } of sources) {
    if (value === undefined || value === '') continue;
    const record = toRecord(value);
    if (!record) {
      unread.push(name);
      continue;
    }
    for (const [key, given] of Object.entries(record)) {
      if (given === undefined) continue;
      const fallback = Object.hasOwn(defaultSettings, key) ? defaultSettings[key as keyof Settings] : undefined;
      const allowed = ALLOWED[key as keyof Settings];
      if (typeof given !== typeof fallback || (allowed && !allowed.includes(given as string))) {
        unread.push(`"${key}"`);
      } else {
        settings[key] = withoutEndSlash(key, given);
      }
    }
  }
  const problem = unread.length
    ? `These settings can't be read, so the app goes on with its built-in values: ${unread.join(', ')}.`
    : null;
  return { settings: followEnvironment(settings as Settings), problem };
}

/** Addresses that were left empty follow from others. */
function followEnvironment(settings: Settings): Settings {
  const { prodOrigin, certOrigin, testOrigin, internalProdOrigin, runtimeEnv } = settings;
  const ofEnvironment = {
    prod: prodOrigin,
    cert: certOrigin,
    test: testOrigin,
    internalprod: internalProdOrigin,
    uat: internalProdOrigin,
  }[runtimeEnv];
  const gatewayOrigin = settings.gatewayOrigin || ofEnvironment;
  return {
    ...settings,
    gatewayOrigin,
    pushOrigin: settings.pushOrigin || gatewayOrigin,
    assetOrigin: settings.assetOrigin || settings.sportsbookWebOrigin,
    pixelServiceApiRoot: `${settings.pixelServiceApiRoot || prodOrigin}/`,
  };
}
