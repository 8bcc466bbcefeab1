export { SsnEntryScreen as default } from '@varantis/identity/verification';
