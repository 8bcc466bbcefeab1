import type { OddsChangeBehavior, OddsFormat } from '@varantis/sportsbook-shared';

import { setOddsPreference } from '../store/betslipStore';
import { patchBettingPreferences } from './preferencesApi';
import { setOddsChangeBehavior, setOddsFormat } from './userPreferences';

// Both choices stand on the device at once, so there is nothing to wait for.

const bettingPreference = {
  isPending: false,
  mutate(behavior: OddsChangeBehavior): void {
    setOddsPreference(behavior);
    setOddsChangeBehavior(behavior);
    void patchBettingPreferences(behavior);
  },
};

const oddsFormat = { isPending: false, mutate: (format: OddsFormat): void => setOddsFormat(format) };

export const useBettingPreferenceMutation = () => bettingPreference;
export const useOddsFormatMutation = () => oddsFormat;
