export { ConfirmIdentity } from './ConfirmIdentity';
export { ProveAlternateVerify } from './ProveAlternateVerify';
export { ProveConfirmIdentity } from './ProveConfirmIdentity';
export { ProveFindInfo } from './ProveFindInfo';
export type { OtpRequestSchema, OtpValidationSchema } from './proveApi';
