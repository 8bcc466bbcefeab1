export { setupStreamMonitoring } from './setupStreamMonitoring';
