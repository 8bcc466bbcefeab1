export { Details as default } from '@varantis/registration/steps';
