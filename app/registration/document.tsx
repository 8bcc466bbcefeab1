export { RegistrationDocumentRoute as default } from '@varantis/registration/capture';
