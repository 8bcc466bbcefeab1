import {
  getPersistedOddsChangeBehavior,
  persistOddsChangeBehavior,
  persistOddsFormat,
  preferenceStorage,
  quietly,
} from './preferenceStorage';

// The betslip's names for the same two entries of the device.
export const getOddsPreference = getPersistedOddsChangeBehavior;
export const setPersistedOddsPreference = persistOddsChangeBehavior;
export const setPersistedOddsFormat = persistOddsFormat;

/** In order: when the first can't be removed, the second stays too. */
export const clearOddsPreferences = (): Promise<void> =>
  quietly(
    preferenceStorage.remove('oddsChangeBehavior').then(() => preferenceStorage.remove('oddsFormat')),
    undefined,
  );
