export { RegistrationIndex } from './RegistrationIndex';
export { RegistrationLayout } from './RegistrationLayout';
export { SportsbookPage } from './SportsbookPage';
