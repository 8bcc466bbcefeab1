export { KycStatusBanner } from './KycStatusBanner';
export { mapKycStatusToBannerMessage } from './mapKycStatusToBannerMessage';
