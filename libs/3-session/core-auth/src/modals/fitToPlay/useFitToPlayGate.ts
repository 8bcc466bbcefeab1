import { getCurrentJurisdiction, isCanadianRegion } from '@varantis/core-jurisdiction';
import { useCallback, useEffect, useRef } from 'react';
import { fitToPlayActions, type FitToPlayOptions } from './fitToPlay';

/**
 * Players of Canadian provinces confirm before each login that they are fit to play. The question
 * goes with the screen that asked it: its action would send a password that nobody sees any more.
 */
export function useFitToPlayGate() {
  const waiting = useRef<(() => void) | null>(null);
  useEffect(
    () => () => {
      if (waiting.current) fitToPlayActions.withdraw(waiting.current);
    },
    [],
  );

  return useCallback((action: () => void, options?: FitToPlayOptions): void => {
    if (!isCanadianRegion(getCurrentJurisdiction()?.jurisdictionCode)) return action();
    waiting.current = action;
    fitToPlayActions.open(action, options);
  }, []);
}
