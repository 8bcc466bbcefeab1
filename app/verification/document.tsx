export { VerificationDocumentRoute as default } from '@varantis/registration/capture';
