export { useNationalMode, NationalModeProvider } from './NationalModeProvider';
