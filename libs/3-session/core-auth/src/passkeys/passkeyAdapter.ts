/*
 * Puts a shared flag around the device's adapter, so that other code can observe a running
 * ceremony. Support checks bypass the flag.
 */
import { observable } from '@varantis/state';
import { createPasskeyAdapter } from './createPasskeyAdapter';
import type { PasskeyAdapter } from './passkeyAdapter.types';

/** True while the device shows its own passkey sheet. */
export const passkeyState = observable({ ceremonyInProgress: false });

const device = createPasskeyAdapter();

async function latched<Result>(ceremony: () => Promise<Result>): Promise<Result> {
  passkeyState.ceremonyInProgress.set(true);
  try {
    // The await matters: without it the finally block would clear the flag while the ceremony is
    // still running.
    return await ceremony();
  } finally {
    passkeyState.ceremonyInProgress.set(false);
  }
}

export const passkeyAdapter: PasskeyAdapter = {
  isSupported: () => device.isSupported(),
  create: (options) => latched(() => device.create(options)),
  get: (options) => latched(() => device.get(options)),
};
