import { standByPerf } from './standByPerf';

/** A page may not look at the memory and processor of the device. */
export const Perf = standByPerf;
