export { Ethnicity as default } from '@varantis/registration/demographics';
