export { RegistrationCaptureRoute as default } from '@varantis/identity/capture';
