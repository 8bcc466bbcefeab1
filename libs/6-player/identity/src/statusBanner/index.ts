export { KycStatusBanner } from './KycStatusBanner';
