export { RequestSecurityCodeScreen as default } from '@varantis/login/recovery/forgot-email/RequestSecurityCodeScreen';
