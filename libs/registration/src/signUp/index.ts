export { SignUpResponseSchema } from './createAccount';
export { useSignUp } from './useSignUp';
