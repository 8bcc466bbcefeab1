export { ConfirmPhoneRoute as default } from '@varantis/my-account/merge';
