/*
 * Passes each measurement on to the native module, or to the stand-by when that module can't be
 * found. The first call of a method does the lookup, and the outcome is kept for the later ones.
 */
import { TurboModuleRegistry, type TurboModule } from 'react-native';
import type { PerfModule } from './perf.types';
import { standByPerf } from './standByPerf';

let loaded: PerfModule | undefined;

function load(): PerfModule {
  try {
    // Throws when the module isn't registered; the catch turns that into the stand-by, which is
    // kept too, so the warning comes once.
    return TurboModuleRegistry.getEnforcing<TurboModule & PerfModule>('Perf');
  } catch (error) {
    console.warn('Perf native module not available:', error);
    return standByPerf;
  }
}

/** Looked for with the first measurement, since most runs take none before the first screen. */
const module = (): PerfModule => (loaded ??= load());

export const Perf: PerfModule = {
  getMemoryUsage: () => module().getMemoryUsage(),
  getCpuUsage: (windowSeconds) => module().getCpuUsage(windowSeconds),
  startCpuSampling: (intervalMs) => module().startCpuSampling(intervalMs),
  stopCpuSampling: () => module().stopCpuSampling(),
  isCpuSampling: () => module().isCpuSampling(),
};
