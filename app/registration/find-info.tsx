export { ProveFindInfo as default } from '@varantis/registration/prove';
