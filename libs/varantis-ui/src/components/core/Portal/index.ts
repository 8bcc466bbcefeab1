export { Portal } from './Portal';
export { usePortalAvailable } from './PortalContext';
export { PortalHost } from './PortalHost';
