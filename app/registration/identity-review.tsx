export { ProveConfirmIdentity as default } from '@varantis/registration/prove';
