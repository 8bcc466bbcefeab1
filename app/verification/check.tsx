export { KycCheckScreen as default } from '@varantis/identity/verification';
