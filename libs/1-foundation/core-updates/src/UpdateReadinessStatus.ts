/**
 * How far an update is; up to IDLE, getStatus asks the service again.
 */
export enum UpdateReadinessStatus {
  INITIALIZING = 0,
  IDLE = 1,
  DOWNLOADING_UPDATE = 2,
  UPDATE_READY = 3,
  UPDATING = 4,
}
