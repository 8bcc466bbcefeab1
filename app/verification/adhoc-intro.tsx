export { AdhocIntroScreen as default } from '@varantis/identity/verification';
