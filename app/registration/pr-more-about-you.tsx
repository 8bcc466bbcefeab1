export { PrMoreAboutYou as default } from '@varantis/registration/demographics';
