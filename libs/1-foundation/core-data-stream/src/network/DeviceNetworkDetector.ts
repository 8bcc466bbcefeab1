/*
 * Tells whether the device is online and when it comes back, through a service that is loaded on
 * first use. Both questions share one loading promise; if loading fails, isOnline() rejects while
 * onOnline() stays silent.
 */
import { loadNetworkStateService } from './loadNetworkStateService';
import type { NetworkDetector, OnlineOptions } from './NetworkDetector';
import type { NetworkState, NetworkStateService } from './networkStateService.types';

class DeviceNetworkDetector implements NetworkDetector {
  private service: Promise<NetworkStateService> | undefined;

  constructor(private readonly loadService = loadNetworkStateService) {}

  /** Rejects when this device has no such service. */
  load(): Promise<NetworkStateService> {
    this.service ??= this.loadService().catch((cause: unknown) => {
      // Forgotten after a failure, so that the next call loads again instead of getting the same
      // rejection.
      this.service = undefined;
      throw new Error('The network-state service is not available.', { cause });
    });
    return this.service;
  }

  async isOnline(): Promise<boolean> {
    const state = await (await this.load()).getNetworkStateAsync();
    // An unknown state counts as online here, while hear() insists on true.
    return state.isConnected ?? true;
  }

  onOnline(callback: () => void, { changesOnly = false }: OnlineOptions = {}): () => void {
    let wanted = true;
    let listener: { remove(): void } | undefined;
    let last: string | undefined;
    const hear = (state: NetworkState) => {
      const now = [state.type, state.isConnected, state.isInternetReachable].join();
      // The first state is only a baseline: with changesOnly it calls nobody, but a later change
      // of type while connected does.
      const isChange = last !== undefined && last !== now;
      last = now;
      if (wanted && state.isConnected === true && (isChange || !changesOnly)) callback();
    };
    this.load()
      .then(async (service) => {
        // Stopped while loading: a listener added now would never be removed.
        if (!wanted) return;
        listener = service.addNetworkStateListener(hear);
        // The network may have come back while the service was loading; no event tells of that.
        hear(await service.getNetworkStateAsync());
      })
      .catch(() => {});
    return () => {
      wanted = false;
      listener?.remove();
    };
  }
}

export const createDeviceNetworkDetector = (): DeviceNetworkDetector => new DeviceNetworkDetector();
