export { SignUpResponseSchema } from './signUps';
export { useSignUp } from './useSignUp';
