export { useNationalMode, NationalModeProvider } from './NationalModeProvider';
export type { NationalMode } from './NationalModeProvider';
