export { VerificationLayout as default } from '@varantis/registration/verification';
