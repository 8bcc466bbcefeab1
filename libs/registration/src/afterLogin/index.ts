export { AfterLoginSheets } from './AfterLoginSheets';
export { useIsAttestationPending } from './useIsAttestationPending';
