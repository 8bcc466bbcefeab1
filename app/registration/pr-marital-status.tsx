export { PrMaritalStatus as default } from '@varantis/registration/demographics';
