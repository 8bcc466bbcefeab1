export type { SignUpResponseSchema } from './signUps';
