export { connectAuthAnalytics, startAnalytics } from './startAnalytics';
