export { RegistrationDocumentRoute as default } from '@varantis/identity/capture';
