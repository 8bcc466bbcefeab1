import { observable, useValue } from '@varantis/state';
import { pamDiffusionState } from '../push/pamDiffusionState';
import { fitToPlay$ } from './fitToPlay/fitToPlay';
import { getLoginErrorModalCode } from './loginError/getLoginErrorModalCode';
import { manualLogout$ } from './manualLogout/manualLogout';

type AuthModal = 'forced-logout' | 'manual-logout' | 'fit-to-play' | 'login-error';

/**
 * The one modal that shows now; the others wait for their turn. Why a session ended comes first. The
 * time limit has a notice of its own, which belongs to responsible gaming.
 */
const currentAuthModal$ = observable((): AuthModal | null => {
  const reason = pamDiffusionState.logoutReason.get();
  if (reason && reason !== 'time-limit-reached') return 'forced-logout';
  if (manualLogout$.status.get() !== 'idle') return 'manual-logout';
  if (fitToPlay$.isOpen.get()) return 'fit-to-play';
  return getLoginErrorModalCode() ? 'login-error' : null;
});

export const useIsCurrentAuthModal = (modal: AuthModal): boolean => useValue(() => currentAuthModal$.get() === modal);
