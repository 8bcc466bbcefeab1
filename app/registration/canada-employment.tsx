export { CanadaEmployment as default } from '@varantis/registration/demographics';
