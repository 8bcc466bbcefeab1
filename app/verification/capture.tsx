export { VerificationCaptureRoute as default } from '@varantis/identity/capture';
