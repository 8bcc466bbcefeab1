export { isOverlayHostMounted, RegistrationOverlayHost } from './RegistrationOverlayHost';
