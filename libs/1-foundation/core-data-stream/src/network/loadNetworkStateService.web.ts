import type { NetworkStateService } from './networkStateService.types';

/** A browser tells by itself whether it is online. */
export const loadNetworkStateService = (): Promise<NetworkStateService> =>
  Promise.reject(new Error('A browser has no network-state service.'));
