export { RacebookItem } from './RacebookItem';
export { RacebookLeaveModal } from './RacebookLeaveModal';
export { defaultRacebookUrl, racebookConfig, ZKTR_PROMO_URL } from './racebookUrls';
export { useRacebookLaunch } from './useRacebookLaunch';
