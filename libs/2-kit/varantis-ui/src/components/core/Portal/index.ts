export { PortalHost } from './PortalHost';
