export { COOL_OFF_STATE, CoolOffStatusSchema, deriveCoolOffState, isSelfExcluded } from './coolOffState';
export type { CoolOffState } from './coolOffState';
export { ExclusionConfigSchema, fetchAndParseSelfExclusionOptions } from './exclusionOptions';
export { endExcludedSession, ownExclusion$ } from './selfExclusion';
export { coolOffChanges, useCoolOffConfig, useCreateCoolOff, useDeleteCoolOff } from './useChangeCoolOff';
export { useCoolOffStatus } from './useCoolOffStatus';
