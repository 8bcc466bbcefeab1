export { AccountsInOtherStates } from './AccountsInOtherStates';
export type { HandoffSchema, TokenLoginSchema } from './csaService';
export { restoreCsaInfo } from './csaStore';
export { followPick } from './followPick';
export { useGeoCsaBridge } from './useGeoCsaBridge';
export { useIsCsaActive } from './useIsCsaActive';
