export { ProveFindInfo as default } from '@varantis/registration/identity';
