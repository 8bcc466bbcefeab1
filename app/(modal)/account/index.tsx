export { AccountRoute as default } from '@varantis/app-shell/AccountRoute';
