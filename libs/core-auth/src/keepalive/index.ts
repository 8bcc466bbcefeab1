export { KeepAliveModal } from './KeepAliveModal';
export { SessionActivityBoundary } from './SessionActivityBoundary';
export { sessionKeepalive, sessionKeepaliveState$ } from './sessionKeepalive';
export { useGameProviderKeepalive } from './useGameProviderKeepalive';
export { useKeepAliveModal } from './useKeepAliveModal';
export { useNavigationKeepalive } from './useNavigationKeepalive';
export { useSessionKeepalive } from './useSessionKeepalive';
