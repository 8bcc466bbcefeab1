export { RegistrationOverlayHost } from './RegistrationOverlayHost';
