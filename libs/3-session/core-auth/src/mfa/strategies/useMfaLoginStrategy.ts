/*
 * Runs the second step of a login through callbacks instead of the identity mutations. The
 * operations are made once and look up the options at each call, so a caller may hold on to them
 * across renders. A resend reports its id through `onLatestPushId`, and the next check asks for it
 * through `getLatestPushId`. Outcomes with `ok` false become thrown errors, as the strategy's
 * callers expect.
 */
import { useState } from 'react';
import { AuthValidationError } from '../../errors/authErrors';
import type { LoginCredentials, LoginMfaInput, ResendLoginMfaInput } from '../../facade/adapter';
import type { LoginOutcome, ResendOutcome } from '../../hooks/useLogin';
import type { MfaChannel } from '../../identity/mfaSchemas';
import type { MfaStrategy } from '../flow/types';
import { useLatest } from '../flow/useLatest';

export interface MfaLoginStrategyOptions {
  /** The challenge that the login answered with. */
  getMfaId: () => string | null | undefined;
  getChannel: () => MfaChannel | null | undefined;
  resendLoginMfaPush: (input: ResendLoginMfaInput) => Promise<ResendOutcome>;
  onLatestPushId: (mfaId: string) => void;
  getLatestPushId: () => string | null | undefined;
  getCredentials: () => LoginCredentials;
  getDisableMfa: () => boolean | undefined;
  completeLoginMfa: (input: LoginMfaInput) => Promise<LoginOutcome>;
  isLoading: boolean;
}

/**
 * Takes the ref and not the options: destructuring them out here would freeze the values of the
 * first render.
 */
function loginOperations(latest: { readonly current: MfaLoginStrategyOptions }) {
  async function send() {
    const { getMfaId, getChannel, resendLoginMfaPush, onLatestPushId } = latest.current;
    // A resend starts from the challenge that the login answered with, also when an earlier resend
    // has brought a newer id.
    const mfaId = getMfaId();
    if (!mfaId) throw new AuthValidationError('Login MFA resend requires mfaId.');
    const result = await resendLoginMfaPush({ mfaId, channel: getChannel() ?? undefined });
    if (!result.ok) throw result.error;
    // Stored only after success, so a failed resend leaves the previous id in force for the next
    // check.
    onLatestPushId(result.id);
  }

  async function authenticateCode(code: string) {
    const { getLatestPushId, getMfaId, getCredentials, getDisableMfa, completeLoginMfa } = latest.current;
    // The newest code wins. With "second" stored and "first" from the login, "second" is checked;
    // with nothing stored, "first" is.
    const mfaId = getLatestPushId() || getMfaId();
    if (!mfaId) {
      throw new AuthValidationError('Login MFA requires mfaId from the login challenge response.');
    }
    const input = { credentials: getCredentials(), code, mfaId, disableMFA: getDisableMfa() };
    const result = await completeLoginMfa(input);
    if (!result.ok) throw result.error;
  }

  return { sendCode: send, resendCode: send, authenticateCode };
}

/** The login's second step. Its operations stay the same and read the options of the last render. */
export function useMfaLoginStrategy(options: MfaLoginStrategyOptions): MfaStrategy {
  const latest = useLatest(options);
  // The initialiser runs on the first render alone, which is what keeps the identity of the
  // functions.
  const [operations] = useState(() => loginOperations(latest));
  return { ...operations, isLoading: options.isLoading, sendCodeOnMount: false };
}
