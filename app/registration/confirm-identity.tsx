export { ConfirmIdentity as default } from '@varantis/registration/prove';
