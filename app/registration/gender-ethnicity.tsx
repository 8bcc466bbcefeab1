export { GenderEthnicity as default } from '@varantis/registration/demographics';
