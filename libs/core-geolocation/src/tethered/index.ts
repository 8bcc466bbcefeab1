export {
  createTetheredRegistrationService,
  getTetheredRegistrationDetails,
  PamTetheredRegistrationService,
  TetheredRegistrationDetailsSchema,
  TetheredRegistrationResponseSchema,
  TetheredRegistrationServiceError,
  type TetheredRegistrationResponse,
} from './tetheredRegistration';
