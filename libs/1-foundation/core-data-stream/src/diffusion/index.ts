export { DiffusionAdapter } from './DiffusionAdapter';
