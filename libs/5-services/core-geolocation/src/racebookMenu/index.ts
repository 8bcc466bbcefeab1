export { RacebookItem } from './RacebookItem';
export { RacebookLeaveModal } from './RacebookLeaveModal';
export { useRacebookLaunch } from './useRacebookLaunch';
