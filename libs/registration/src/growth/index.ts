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
