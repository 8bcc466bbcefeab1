export { ConfirmEmailRoute as default } from '@varantis/my-account/merge';
