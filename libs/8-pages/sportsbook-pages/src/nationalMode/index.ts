export { NationalModeProvider } from './NationalModeProvider';
