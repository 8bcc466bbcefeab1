/*
 * Loads the device's network service on demand; a failed import rejects the promise.
 */
import type { NetworkStateService } from './networkStateService.types';

export const loadNetworkStateService = (): Promise<NetworkStateService> => import('expo-network');
