export { CanadaMoreAboutYou as default } from '@varantis/registration/demographics';
