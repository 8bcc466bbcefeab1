import type { MMKV } from 'react-native-mmkv';

type Device = Pick<MMKV, 'getString' | 'set' | 'remove' | 'contains' | 'clearAll' | 'trim'>;

let opened: Device | undefined;

/**
 * The device's store, opened with the first use: features make their storage while modules load,
 * where nothing may fail. Unit tests have no device and get a store in memory; the package brings
 * one too, but loads its native half before it.
 */
export function device(): Device {
  opened ??= process.env.JEST_WORKER_ID
    ? memoryDevice()
    : (require('react-native-mmkv') as typeof import('react-native-mmkv')).createMMKV({ id: 'varantis' });
  return opened;
}

function memoryDevice(): Device {
  const kept = new Map<string, string>();
  return {
    getString: (key) => kept.get(key),
    set: (key, value) => void kept.set(key, String(value)),
    remove: (key) => kept.delete(key),
    contains: (key) => kept.has(key),
    clearAll: () => kept.clear(),
    trim: () => {},
  };
}
