import { requireOptionalNativeModule } from 'expo';

/** This app's own native module: modules/steady-clock. */
const device = requireOptionalNativeModule<{ now(): number }>('SteadyClock');

/**
 * Milliseconds by a clock that nobody can set, for what may last until the player is back: `performance.now()`
 * stands still while a phone sleeps.
 */
export const steadyNow = (): number => device?.now() ?? performance.now();
