import { buildMfaSubtitle } from '@varantis/core-auth';
import { MfaInput, useMfaFlow, useMfaIdRef } from '@varantis/core-auth/mfa';
import { NobodyWaitsError } from '@varantis/core-networking';
import { useRef, useState } from 'react';
import {
  controlledSubmitSelfExclusion,
  controlledVerifySelfExclusionOTP,
  SelfExclusionFailedError,
  type SelfExclusionAnswer,
} from '../../controlled-responsible-gaming';
import { submitSelfExclusion, type SelfExclusionRequest } from '../selfExclusionApi';

interface SelfExclusionOTPProps extends SelfExclusionRequest {
  /** Of the code that was sent when the exclusion was first asked for. */
  challengeId: string;
  /** Once the exclusion is recorded, and never before. */
  onSuccess: () => void;
  /** While it is true, leaving would leave open what has become of the request. A newer one may have taken its place. */
  onBusyChange: (isBusy: boolean, isReplaced?: boolean) => void;
}

const NOT_RECORDED = 'Your self-exclusion was not recorded. Press "Resend Code" and enter the new code.';
const ANOTHER_CODE = 'Your self-exclusion is not recorded yet. We sent you another code: please enter that one.';
const INCOMPLETE = 'Please enter the complete 6-digit code.';

/**
 * The code alone records nothing: only the request that goes out again with it does, and the platform may answer
 * that one with another code.
 */
export function SelfExclusionOTP({ challengeId, onSuccess, onBusyChange, ...request }: SelfExclusionOTPProps) {
  const mfaId = useMfaIdRef(challengeId);
  const [code, setCode] = useState('');
  const [notice, setNotice] = useState<string | null>(null);
  const isVerifying = useRef(false);

  const settle = ({ challengeId: next }: SelfExclusionAnswer) => {
    if (next) mfaId.set(next);
    else onSuccess();
  };

  const flow = useMfaFlow({
    strategy: {
      sendCode: async () => undefined,
      sendCodeOnMount: false,
      isLoading: false,
      resendCode: async () => {
        try {
          settle(await submitSelfExclusion(request, controlledSubmitSelfExclusion));
        } catch (error) {
          // The flow looks for the status of the refusal itself, which may forbid further codes for a while.
          throw error instanceof SelfExclusionFailedError ? error.cause : error;
        }
      },
      authenticateCode: async (given) => {
        const answer = await submitSelfExclusion(request, (jurisdictionCode, playerId, payload) =>
          controlledVerifySelfExclusionOTP(jurisdictionCode, playerId, payload, mfaId.get() ?? '', given),
        );
        settle(answer);
        if (answer.challengeId) throw new AnotherCodeNeeded();
      },
    },
  });

  const verify = async (given = code) => {
    if (isVerifying.current) return;
    if (!/^\d{6}$/.test(given)) return setNotice(INCOMPLETE);
    isVerifying.current = true;
    setNotice(null);
    onBusyChange(true);
    let isReplaced = false;
    try {
      await flow.handleCodeSubmit(given);
    } catch (error) {
      if (error instanceof AnotherCodeNeeded) setNotice(ANOTHER_CODE);
      if (error instanceof SelfExclusionFailedError) setNotice(NOT_RECORDED);
      isReplaced = error instanceof NobodyWaitsError;
      setCode('');
    } finally {
      isVerifying.current = false;
      onBusyChange(false, isReplaced);
    }
  };

  return (
    <MfaInput
      title="We Sent A Code to Verify It is You"
      // Whoever leaves here is not excluded.
      subtitle={`${buildMfaSubtitle('sms')} Your self-exclusion begins once you have entered it.`}
      value={code}
      onChange={(next) => {
        if (next) setNotice(null);
        setCode(next);
      }}
      onComplete={verify}
      onResend={() => {
        setNotice(null);
        return flow.handleResend();
      }}
      error={notice ?? flow.displayError}
      isLoading={flow.isLoading}
      isRateLimited={flow.isRateLimited}
      disabled={flow.isLoading}
    />
  );
}

class AnotherCodeNeeded extends Error {
  override readonly name = 'AnotherCodeNeeded';
}
