export { DiffusionAdapter } from './DiffusionAdapter';
export { ConnectionHealthMonitor, type HealthMonitorOptions } from './ConnectionHealthMonitor';
export { buildConnectionOptions } from './buildConnectionOptions';
export {
  PushRefusedError,
  PushSessionClosedError,
  type OpenSession,
  type PushSession,
  type SessionOptions,
  type ValueStream,
} from './client/PushSession';
