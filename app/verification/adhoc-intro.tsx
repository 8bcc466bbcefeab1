export { AdhocIntroScreen as default } from '@varantis/registration/verification';
