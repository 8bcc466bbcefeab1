export { KeepAliveModal } from './KeepAliveModal';
export { SessionActivityBoundary } from './SessionActivityBoundary';
export { useGameProviderKeepalive } from './useGameProviderKeepalive';
export { useNavigationKeepalive } from './useNavigationKeepalive';
export { useSessionKeepalive } from './useSessionKeepalive';
