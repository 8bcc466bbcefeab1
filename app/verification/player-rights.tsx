export { PlayerRightsScreen as default } from '@varantis/registration/verification';
