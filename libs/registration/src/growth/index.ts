export {
  decodeRewardsInvite,
  OtpRequestSchema,
  OtpValidationSchema,
  requestProveOtp,
  requestRewardsOtp,
  validateProveOtp,
  validateRewardsJwt,
  validateRewardsOtp,
} from './proveApi';
export type { GatewayError, OtpRequestAnswer, ProveValidation, RewardsValidation, ValidatedProfile } from './proveApi';
