export { getRegistrationVersion } from './registrationVersion';
