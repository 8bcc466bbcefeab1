export { HoldingOverlay } from './HoldingOverlay';
export { useIsLetThrough } from './useIsLetThrough';
