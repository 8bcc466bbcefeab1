import { useEffect, useReducer, useRef, useState } from 'react';
import {
  handleMfaFlowError,
  type MfaErrorHandlers,
  type MfaErrorKind,
  type MfaErrorMessages,
} from '../errors/handleMfaFlowError';
import { lockoutDeadline } from '../lockout/lockoutDeadline';
import {
  clearMfaRateLimitBlockedUntil,
  getMfaRateLimitBlockedUntil,
  setMfaRateLimitBlockedUntil,
} from '../lockout/mfaRateLimit';
import { useMfaRateLimitLockout } from '../lockout/useMfaRateLimitLockout';
import type { MfaStrategy } from './types';

interface MfaFlowOptions extends Pick<MfaErrorHandlers, 'onPushError' | 'onAuthError'> {
  strategy: MfaStrategy;
  errorMessages?: MfaErrorMessages;
}

export interface MfaFlow {
  /** Rejects when the code is not accepted, after the text for it was set. */
  handleCodeSubmit: (code: string) => Promise<void>;
  /** True when a code went out. Never rejects. */
  handleResend: () => Promise<boolean>;
  displayError: string | null;
  isRateLimited: boolean;
  isLoading: boolean;
  clearErrors: () => void;
}

/** Drives any strategy for a code screen, and turns its failures into texts and the send lockout. */
export function useMfaFlow(options: MfaFlowOptions): MfaFlow {
  const { strategy, errorMessages, onPushError, onAuthError } = options;
  const { isRateLimited, message: lockoutMessage } = useMfaRateLimitLockout();
  const [error, setError] = useState<string | null>(null);
  // Requests are told late by the strategy: a second press could come in between.
  const [running, setRunning] = useState(strategy.sendCodeOnMount ? 1 : 0);

  // The lockout lies outside of React, and the busy mark may come and go within one drawing.
  const [, drawAnew] = useReducer((count: number) => count + 1, 0);

  const fail = (caught: unknown, kind: MfaErrorKind) =>
    handleMfaFlowError(caught, kind, {
      errorMessages,
      onPushError,
      onAuthError,
      setDisplayError: setError,
      onRateLimited: (refusal) => {
        setMfaRateLimitBlockedUntil(lockoutDeadline(refusal));
        drawAnew();
      },
    });

  async function send(work: () => Promise<void>): Promise<boolean> {
    try {
      await work();
      // The platform sends again, whatever an earlier refusal said.
      clearMfaRateLimitBlockedUntil();
      drawAnew();
      return true;
    } catch (caught) {
      fail(caught, 'send');
      return false;
    } finally {
      setRunning((count) => count - 1);
    }
  }

  // Development builds run effects twice; the player must get one code.
  const isFirstCodeDue = useRef(strategy.sendCodeOnMount);
  useEffect(() => {
    if (!isFirstCodeDue.current) return;
    isFirstCodeDue.current = false;
    void send(strategy.sendCode);
  });

  return {
    async handleCodeSubmit(code) {
      setError(null);
      setRunning((count) => count + 1);
      try {
        await strategy.authenticateCode(code);
      } catch (caught) {
        fail(caught, 'verify');
        throw caught;
      } finally {
        setRunning((count) => count - 1);
      }
    },
    async handleResend() {
      setError(null);
      if (getMfaRateLimitBlockedUntil() !== null) return false;
      setRunning((count) => count + 1);
      return send(strategy.resendCode);
    },
    displayError: error ?? lockoutMessage,
    isRateLimited,
    isLoading: strategy.isLoading || running > 0,
    clearErrors: () => setError(null),
  };
}
