export { SignUpResponseSchema } from './signUps';
