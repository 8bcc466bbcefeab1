/*
 * Stores each preference as its own device entry and reads it back through that field's schema.
 * The preference functions go through `quietly`, so a failing device gives the default on a read
 * and is ignored on a write or a removal.
 */
import { createPersistentStorage } from '@varantis/storage';
import {
  defaultPreferences,
  type HomeDefault,
  type OddsChangeBehavior,
  type OddsFormat,
  type UserPreferences,
} from '@varantis/sportsbook-shared';
import { preferenceSchemas } from './schemas';

export const preferenceStorage = createPersistentStorage('betslip_prefs_');

/** A device that can't keep a choice must not take it from the player for the run at hand. */
export async function quietly<T>(work: Promise<T>, fallback: T): Promise<T> {
  try {
    // The await must stay inside the try: returning the bare promise would let its rejection pass
    // the catch.
    return await work;
  } catch {
    return fallback;
  }
}

async function read<Field extends keyof UserPreferences>(field: Field): Promise<UserPreferences[Field]> {
  // A failed read becomes undefined, which the schemas refuse, so it ends in the default just as
  // an unknown text does: a kept 'fraction' is read as 'american'.
  const parsed = preferenceSchemas[field].safeParse(await quietly(preferenceStorage.get(field), undefined));
  return (parsed.success ? parsed.data : defaultPreferences[field]) as UserPreferences[Field];
}

export const getPersistedOddsFormat = (): Promise<OddsFormat> => read('oddsFormat');
export const getPersistedOddsChangeBehavior = (): Promise<OddsChangeBehavior> => read('oddsChangeBehavior');
export const getPersistedHomeDefault = (): Promise<HomeDefault> => read('homeDefault');

const write = (key: string, value: string) => quietly(preferenceStorage.set(key, value), undefined);

export const persistOddsFormat = (value: OddsFormat): Promise<void> => write('oddsFormat', value);
export const persistOddsChangeBehavior = (value: OddsChangeBehavior): Promise<void> =>
  write('oddsChangeBehavior', value);
export const persistHomeDefault = (value: HomeDefault): Promise<void> => write('homeDefault', value);

export const clearPersisted = (field: keyof UserPreferences): Promise<void> =>
  quietly(preferenceStorage.remove(field), undefined);
