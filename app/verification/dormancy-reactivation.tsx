export { DormancyReactivationScreen as default } from '@varantis/registration/verification';
