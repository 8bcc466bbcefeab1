export { registerLocationDetection } from './locationDetection';
