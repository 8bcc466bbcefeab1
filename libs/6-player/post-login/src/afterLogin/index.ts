export { AfterLoginSheets } from './AfterLoginSheets';
export { useIsAttestationPending } from './useIsAttestationPending';
export { useIsSheetDue } from './useIsSheetDue';
