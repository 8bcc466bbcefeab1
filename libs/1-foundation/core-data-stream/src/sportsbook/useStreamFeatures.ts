/*
 * Reads the flags for live scores and player statistics, with true as the default.
 */
import { useFlag } from '@varantis/feature-flags';

export const useLivescoresFeature = (byDefault = true): boolean => useFlag('ff_livescores', byDefault).value;

export const usePlayerStatFeature = (byDefault = true): boolean =>
  useFlag('ff_enablePlayerStatTracking', byDefault).value;
