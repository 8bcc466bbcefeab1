/*
 * Keeps the typed code, the local error and the chosen channel, and turns the context's callbacks
 * into the handlers of the screen. A code is checked for its form first, then sent through
 * `onVerify`, and only a fulfilled call leads on to `onSuccess` and, if asked for, to `onClose`.
 */
import { useRef, useState } from 'react';
import type { MfaChannel } from '../../identity/mfaSchemas';
import { useVerifyDeviceContext } from './VerifyDeviceProvider';

const MFA_CODE_LENGTH = 6;

/**
 * The code stays a string, so "012345" is whole with its leading zero, while "12345" and "12345a"
 * are not.
 */
const isWhole = (code: string) => new RegExp(`^[0-9]{${MFA_CODE_LENGTH}}$`).test(code);

/** The code screen's own state: what is typed, a refusal before anything is sent, and the channel. */
export function useCodeScreen(onClose: () => void) {
  const { mfaMedium, onVerify, onResend, onSuccess, dismissRootFlowOnSuccess, onChangeChannel } =
    useVerifyDeviceContext();
  const [code, setCode] = useState('');
  const [localError, setLocalError] = useState<string | null>(null);
  // Any medium but "phone" starts on e-mail. This is read on the first render only; later changes
  // go through `changeChannel`.
  const [channel, setChannel] = useState<MfaChannel>(mfaMedium === 'phone' ? 'sms' : 'email');
  // A ref rather than state, so that a second `complete` within the same render already sees the
  // first one running.
  const isVerifying = useRef(false);

  async function complete(given = code) {
    if (isVerifying.current) return;
    if (!isWhole(given)) {
      setLocalError(`Please enter the complete ${MFA_CODE_LENGTH}-digit code.`);
      return;
    }
    setLocalError(null);
    isVerifying.current = true;
    try {
      await onVerify(given);
    } catch {
      // The flow shows why.
      return;
    } finally {
      isVerifying.current = false;
    }
    // Outside the `try`, so that an error thrown by `onSuccess` is not swallowed as a refused code
    // would be.
    onSuccess?.();
    if (dismissRootFlowOnSuccess) onClose();
  }

  return {
    code,
    localError,
    channel,
    complete,
    change(next: string) {
      // Only added digits clear the error; deleting leaves it in view.
      if (next.length > code.length) setLocalError(null);
      setCode(next);
    },
    resend() {
      setLocalError(null);
      return onResend();
    },
    changeChannel: onChangeChannel
      ? async (next: MfaChannel) => {
          setLocalError(null);
          try {
            await onChangeChannel(next);
          } catch {
            return;
          }
          // Reached only when the flow has accepted the change. A refused one keeps the old
          // channel and the digits typed so far.
          setChannel(next);
          setCode('');
        }
      : undefined,
  };
}
