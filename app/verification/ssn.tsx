export { SsnEntryScreen as default } from '@varantis/registration/verification';
