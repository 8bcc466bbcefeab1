export { VerificationRoutes as default } from '@varantis/registration/overlays';
