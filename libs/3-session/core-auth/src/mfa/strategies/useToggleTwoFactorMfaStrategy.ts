/*
 * Switches two-factor on or off after a code has been confirmed. It sends the code itself on
 * mount, checks it, and passes the accepted challenge to the toggle mutation together with the
 * action and the session token of that moment. The three mutations share one loading flag, so the
 * screen stays busy until the switch is done.
 */
import type { MfaChannel } from '../../identity/mfaSchemas';
import { useMfaAuthenticate, useMfaEnableDisable, useMfaPushV1 } from '../api/mfaMutations';
import type { MfaStrategy } from '../flow/types';
import { useLatest } from '../flow/useLatest';
import { useMfaIdRef } from '../flow/useMfaIdRef';
import { phonePushBody } from './phonePushBody';
import { pushStrategy } from './pushStrategy';

interface ToggleTwoFactorMfaStrategyOptions {
  phone: string | null | undefined;
  universe: string;
  sessionToken: string;
  /** Anything but "enable" disables. */
  action: string;
  getChannel?: () => MfaChannel | null | undefined;
  onSuccess: () => unknown;
}

export function useToggleTwoFactorMfaStrategy(options: ToggleTwoFactorMfaStrategyOptions): MfaStrategy {
  const { phone, universe, getChannel, onSuccess } = options;
  const push = useMfaPushV1();
  const check = useMfaAuthenticate();
  const toggle = useMfaEnableDisable();
  // Both may change while the code is being checked.
  const action = useLatest(options.action);
  const sessionToken = useLatest(options.sessionToken);
  return pushStrategy({
    mfaId: useMfaIdRef(),
    push: async () => push.mutateAsync(phonePushBody({ phoneNumber: phone, universe, getChannel })),
    check: check.mutateAsync,
    // The toggle is a mutation of its own, so its earlier failure has to be dropped along with
    // that of the check.
    reset: () => {
      check.reset();
      toggle.reset();
    },
    complete: async (mfaId) => {
      // `current` is read here and not when the code was sent. A session token renewed in between,
      // say from "old" to "new", is therefore the one used.
      await toggle.mutateAsync({ action: action.current, sessionToken: sessionToken.current, mfaId });
      await onSuccess();
    },
    isLoading: push.isPending || check.isPending || toggle.isPending,
    sendCodeOnMount: true,
  });
}
