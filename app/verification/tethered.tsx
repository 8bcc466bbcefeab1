export { TetheredScreen as default } from '@varantis/identity/venue';
