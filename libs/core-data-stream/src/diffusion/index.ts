export { DiffusionAdapter } from './DiffusionAdapter';
export { ConnectionHealthMonitor } from './ConnectionHealthMonitor';
export { buildConnectionOptions } from './buildConnectionOptions';
