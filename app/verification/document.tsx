export { VerificationDocumentRoute as default } from '@varantis/identity/capture';
