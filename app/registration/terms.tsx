export { Terms as default } from '@varantis/registration/terms';
