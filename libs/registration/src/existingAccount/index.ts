export { ExistingNationalId } from './ExistingNationalId';
