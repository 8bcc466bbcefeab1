import type { MfaAttemptResponse } from '../../identity/mfaSchemas';
import { incorrectCode } from '../errors/createMfaHttpStatusError';
import type { MfaStrategy } from '../flow/types';
import type { MfaIdRef } from '../flow/useMfaIdRef';

interface PushSteps extends Pick<MfaStrategy, 'isLoading' | 'sendCodeOnMount'> {
  mfaId: MfaIdRef;
  push: () => Promise<{ id: string }>;
  onPushed?: (id: string) => void;
  check: (input: { mfaId: string; code: string }) => Promise<MfaAttemptResponse>;
  /** Drops what an earlier attempt left, before a first code is sent. */
  reset: () => void;
  /** The step that the right code opens. */
  complete: (mfaId: string) => unknown;
}

/** What the strategies have in common that send codes themselves. */
export function pushStrategy(steps: PushSteps): MfaStrategy {
  const { mfaId, push, onPushed, check, reset, complete, isLoading, sendCodeOnMount } = steps;

  async function send() {
    const { id } = await push();
    mfaId.set(id);
    onPushed?.(id);
  }

  return {
    async sendCode() {
      reset();
      await send();
    },
    resendCode: send,
    async authenticateCode(code) {
      const id = mfaId.get();
      if (!id) throw new Error('No mfaId available');
      const { succeeded } = await check({ mfaId: id, code });
      if (!succeeded) throw incorrectCode();
      await complete(id);
    },
    isLoading,
    sendCodeOnMount,
  };
}
