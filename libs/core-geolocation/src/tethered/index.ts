export {
  createTetheredRegistrationService,
  getTetheredRegistrationDetails,
  PamTetheredRegistrationService,
  TetheredRegistrationDetailsSchema,
  TetheredRegistrationResponseSchema,
  TetheredRegistrationServiceError,
  type TetheredRegistrationRequest,
  type TetheredRegistrationResponse,
} from './tetheredRegistration';
