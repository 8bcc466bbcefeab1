export { ProveAlternateVerify as default } from '@varantis/registration/prove';
