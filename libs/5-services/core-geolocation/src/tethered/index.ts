export { createTetheredRegistrationService, type TetheredRegistrationResponse } from './tetheredRegistration';
