import { getCurrentJurisdiction, isCanadianRegion } from '@varantis/core-jurisdiction';
import { fitToPlayActions, type FitToPlayOptions } from './fitToPlay';

function passGate(action: () => void, options?: FitToPlayOptions): void {
  if (isCanadianRegion(getCurrentJurisdiction()?.jurisdictionCode)) fitToPlayActions.open(action, options);
  else action();
}

/** Players of Canadian provinces confirm before each login that they are fit to play. */
export const useFitToPlayGate = () => passGate;
