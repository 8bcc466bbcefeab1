export { OtpRequestSchema, OtpValidationSchema } from './proveApi';
