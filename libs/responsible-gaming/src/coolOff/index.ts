export { COOL_OFF_STATE, CoolOffStatusSchema, deriveCoolOffState } from './coolOffState';
export type { CoolOffState, CoolOffStatus } from './coolOffState';
export { COOL_OFF_QUERY_KEYS, fetchCoolOffStatusForPlayer, useCoolOffStatus } from './useCoolOffStatus';
