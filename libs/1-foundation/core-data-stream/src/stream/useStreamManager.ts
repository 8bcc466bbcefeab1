/*
 * Components asking for the same name share one manager, made on first use.
 */
import type { StreamManager } from './StreamManager';
import { DEFAULT_STREAM_MANAGER, getStreamManager } from './streamManagers';

export function useStreamManager(name: string = DEFAULT_STREAM_MANAGER): StreamManager {
  return getStreamManager(name);
}
