export { VerificationCaptureRoute as default } from '@varantis/registration/capture';
