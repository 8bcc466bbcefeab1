export { RegistrationCaptureRoute as default } from '@varantis/registration/capture';
