export { LoginLayout as default } from '@varantis/login/LoginLayout';
