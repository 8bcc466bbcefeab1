export { PlayerRightsScreen as default } from '@varantis/identity/verification';
