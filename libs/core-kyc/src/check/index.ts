export {
  consumeKycStatusFromPush,
  markKycStatusFromPush,
  resetKycStatusFromPush,
  resolveDiffusionKycAction,
  watchKycStatusForDiffusion,
} from './pushedStatus';
export { usePostLoginKycCheck } from './usePostLoginKycCheck';
