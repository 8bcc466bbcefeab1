export { VerificationRoutes } from './VerificationRoutes';
