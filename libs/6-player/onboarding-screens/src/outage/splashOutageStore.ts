import { jurisdictionScope } from '@varantis/platform';
import { observable } from '@varantis/state';
import type { OutageConfig, OutageKind } from './outageConfig';

interface SplashOutage {
  /** True while the player's region is down: the outage screen then takes the app's place. */
  isSplashed: boolean;
  region: string;
  kind: OutageKind;
  /** What the operator says about it: on its way, not to be had, or there. */
  details: { state: 'loading' } | { state: 'missing' } | { state: 'ready'; config: OutageConfig };
}

const nothingDown = (): SplashOutage => ({
  isSplashed: false,
  region: '',
  kind: 'OUTAGE',
  details: { state: 'loading' },
});

export const splashOutageStore = observable<SplashOutage>(nothingDown());

export const clearOutage = (): void => splashOutageStore.set(nothingDown());

// One state's outage is not the next one's.
jurisdictionScope.register({ name: 'outage', reset: clearOutage });
