export { useSync } from './useSync';
