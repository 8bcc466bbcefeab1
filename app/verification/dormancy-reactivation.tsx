export { DormancyReactivationScreen as default } from '@varantis/identity/verification';
