export { TetheredScreen as default } from '@varantis/registration/venue';
