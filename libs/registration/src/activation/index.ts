export { AccountsInOtherStates } from './AccountsInOtherStates';
export { HandoffSchema, TokenLoginSchema } from './csaService';
export { useGeoCsaBridge } from './useGeoCsaBridge';
export { useIsCsaActive } from './useIsCsaActive';
