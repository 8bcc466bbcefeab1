export { ExistingNationalId as default } from '@varantis/registration/existingAccount';
