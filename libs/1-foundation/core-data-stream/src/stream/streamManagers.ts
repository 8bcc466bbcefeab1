import type { StreamAdapter } from './StreamAdapter';
import { StreamManager } from './StreamManager';

export const DEFAULT_STREAM_MANAGER = 'default';

const managers = new Map<string, StreamManager>();

/** The manager of that name, made on first use and kept from then on. */
export function getStreamManager(name: string = DEFAULT_STREAM_MANAGER): StreamManager {
  let manager = managers.get(name);
  if (!manager) {
    manager = new StreamManager(name);
    managers.set(name, manager);
  }
  return manager;
}

export function setStreamAdapter(adapter: StreamAdapter, name: string = DEFAULT_STREAM_MANAGER): void {
  getStreamManager(name).setAdapter(adapter);
}
