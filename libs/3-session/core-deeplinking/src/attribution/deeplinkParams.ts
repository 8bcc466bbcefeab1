import { createPersistentStorage, readStoredRecord } from '@varantis/storage';
import { StoredParamsSchema } from './storedParamsSchema';

/** Who sent the player to us. It waits on the device until they register, however long that takes. */
interface PersistedDeeplinkParams {
  promoCode?: string;
  /** The affiliate's reference. */
  ar?: string;
  invite?: string;
  tier?: string;
}

/** Accepted spellings; letter case never matters. The first one with a value wins. */
const PARAM_ALIASES: Readonly<Record<keyof PersistedDeeplinkParams, readonly string[]>> = {
  promoCode: ['bc', 'promoCode', 'promo'],
  ar: ['ar', 'alternativeReference'],
  invite: ['invite'],
  tier: ['tier'],
};

const storage = createPersistentStorage('core-deeplinking');
const KEY = 'attribution';

export function extractDeeplinkParamsFromData(data: Readonly<Record<string, unknown>>): PersistedDeeplinkParams {
  const given = new Map<string, string>();
  for (const [key, value] of Object.entries(data)) {
    const name = key.toLowerCase();
    if ((typeof value === 'string' || typeof value === 'number') && value !== '' && !given.has(name)) {
      given.set(name, String(value));
    }
  }
  const found: PersistedDeeplinkParams = {};
  for (const field of Object.keys(PARAM_ALIASES) as (keyof PersistedDeeplinkParams)[]) {
    const alias = PARAM_ALIASES[field].find((name) => given.has(name.toLowerCase()));
    if (alias) found[field] = given.get(alias.toLowerCase());
  }
  return found;
}

export function extractDeeplinkParamsFromQuery(query: string | null | undefined): PersistedDeeplinkParams {
  const first: Record<string, string> = {};
  for (const [key, value] of new URLSearchParams(query ?? '')) if (value) first[key] ??= value;
  return extractDeeplinkParamsFromData(first);
}

// One after another: two captures at once would each read the record without the other's values.
let latest: Promise<unknown> = Promise.resolve();
function inTurn<T>(work: () => Promise<T>): Promise<T> {
  const result = latest.then(work);
  latest = result.catch(() => {});
  return result;
}

const read = () =>
  readStoredRecord<PersistedDeeplinkParams>(storage, KEY, (value) => StoredParamsSchema.parse(value), {});

/**
 * Lays new values over those already kept; a link that names only some of them leaves the rest.
 * The source is the link or the flow they come from. It is not kept: links may hold secrets.
 */
export async function captureDeeplinkParams(
  params: Readonly<Record<string, unknown>> | PersistedDeeplinkParams,
  _source: string,
): Promise<void> {
  const found = extractDeeplinkParamsFromData({ ...params });
  if (Object.keys(found).length === 0) return;
  await inTurn(async () => storage.set(KEY, JSON.stringify({ ...(await read()), ...found })));
}

export const getPersistedDeeplinkParams = (): Promise<PersistedDeeplinkParams | null> =>
  inTurn(async () => {
    const stored = await read();
    return Object.values(stored).some(Boolean) ? stored : null;
  });

/** Forgets one value, unless a newer link has replaced it meanwhile. */
export const forgetPersistedDeeplinkParam = (name: keyof PersistedDeeplinkParams, value: string): Promise<void> =>
  inTurn(async () => {
    const { [name]: kept, ...others } = await read();
    if (kept === value) await storage.set(KEY, JSON.stringify(others));
  });

export const clearPersistedDeeplinkParams = (): Promise<void> => inTurn(() => storage.remove(KEY));
