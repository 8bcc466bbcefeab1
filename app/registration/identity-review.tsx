export { ProveConfirmIdentity as default } from '@varantis/registration/identity';
