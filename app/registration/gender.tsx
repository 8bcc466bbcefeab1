export { Gender as default } from '@varantis/registration/demographics';
