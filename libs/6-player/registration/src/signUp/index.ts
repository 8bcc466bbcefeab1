export { OpenClaims } from './OpenClaims';
export type { SignUpResponseSchema } from './signUps';
