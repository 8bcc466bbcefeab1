export {
  COOL_OFF_EVENTS,
  trackCoolOffExtensionConfirmed,
  trackCoolOffExtensionRejected,
  trackCoolOffExtensionShown,
  trackCoolOffStart,
  trackCoolOffSuccess,
} from './coolOffEvents';
export { COOL_OFF_STATE, CoolOffStatusSchema, deriveCoolOffState, isSelfExcluded } from './coolOffState';
export type { CoolOffState } from './coolOffState';
export {
  ExclusionConfigSchema,
  fetchAndParseCoolOffOptions,
  fetchAndParseSelfExclusionOptions,
  humanizeIsoDuration,
  PERMANENT_VALUE,
  safelyGetDaysFromIsoDuration,
} from './exclusionOptions';
export { endExcludedSession, ownExclusion$ } from './selfExclusion';
export {
  coolOffChanges,
  submitCoolOff,
  submitDeleteCoolOff,
  submitExtendCoolOff,
  useCoolOffConfig,
  useCreateCoolOff,
  useDeleteCoolOff,
  useExtendCoolOff,
} from './useChangeCoolOff';
export { COOL_OFF_QUERY_KEYS, fetchCoolOffStatusForPlayer, useCoolOffStatus } from './useCoolOffStatus';
