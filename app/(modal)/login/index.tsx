export { LoginRoute as default } from '@varantis/login/LoginRoute';
