export { AccountsInOtherStates } from './AccountsInOtherStates';
export { HandoffSchema, TokenLoginSchema } from './csaService';
export { followPick } from './followPick';
export { restoreCsaInfo } from './csaStore';
export { useGeoCsaBridge } from './useGeoCsaBridge';
export { useIsCsaActive } from './useIsCsaActive';
