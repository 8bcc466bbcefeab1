import {
  getLoginErrorDisplay,
  type LoginCredentials,
  type LoginMfaChallenge,
  type useLogin,
} from '@varantis/core-auth';
import { useMfaFlow, useMfaLoginStrategy } from '@varantis/core-auth/mfa';
import { useRef, useState } from 'react';
import { LoginScreens, trackCtaClick, trackFormNext } from '../analytics/loginAnalytics';
import { underLoginLock } from './loginLock';
import { CHANGE_CHANNEL_CTA, MFA_CTA } from './loginTexts';
import { shouldClearLoginMfaErrorOnCodeChange } from './mfaErrors';
import { useRememberDevice } from './useRememberDevice';

type LoginChannel = 'sms' | 'email';
const CODE_LENGTH = 6;

interface LoginMfaOptions {
  login: ReturnType<typeof useLogin>;
  /** As typed: the choice to remember the device is kept under it. */
  username: string;
  getCredentials: () => LoginCredentials;
  /** The code was right; tells whether it handed the login's lock over. */
  onCodeAccepted: () => Promise<'handed-over' | void>;
  /** The code, or the login that follows it, was refused. */
  onCodeRefused: (error: Error) => void;
  /** The platform no longer knows the login that the codes belong to: its answer was lost. */
  onChallengeGone: () => void;
}

/** The login's second step: the challenge, the channel of its codes and the code that is typed. */
export function useLoginMfa({ login, username, getCredentials, onCodeAccepted, ...on }: LoginMfaOptions) {
  const challenge = useRef<{ mfaId: string | null; latestPushId: string | null; isChannelKnown: boolean } | null>(null);
  // Ahead of the shown channel while a code on the new one is on its way.
  const channelInUse = useRef<LoginChannel>('sms');
  const [channel, setChannel] = useState<LoginChannel>('sms');
  const [code, setCode] = useState('');
  const [localError, setLocalError] = useState<string | null>(null);
  const isVerifying = useRef(false);
  const remember = useRememberDevice();

  const strategy = useMfaLoginStrategy({
    getMfaId: () => challenge.current?.mfaId,
    getLatestPushId: () => challenge.current?.latestPushId,
    onLatestPushId(id) {
      if (challenge.current) challenge.current.latestPushId = id;
    },
    getChannel: () => channelInUse.current,
    getDisableMfa: () => remember.isRemembered,
    getCredentials,
    async resendLoginMfaPush(input) {
      const outcome = await login.resendLoginMfaPush(input);
      // For another channel it may mean that the player has none such.
      const isSameChannel = channelInUse.current === channel && challenge.current?.isChannelKnown;
      if (!outcome.ok && isSameChannel && getLoginErrorDisplay(outcome.error).code === 'MFA_PUSH_NOT_FOUND')
        on.onChallengeGone();
      return outcome;
    },
    async completeLoginMfa(input) {
      const outcome = await login.completeLoginMfa(input);
      if (!outcome.ok) on.onCodeRefused(outcome.error);
      return outcome;
    },
    isLoading: login.isLoading,
  });
  const flow = useMfaFlow({ strategy });

  function clearErrors() {
    setLocalError(null);
    flow.clearErrors();
  }

  function reset() {
    setCode('');
    clearErrors();
  }

  async function changeLoginMfaMedium(next: LoginChannel): Promise<void> {
    if (flow.isRateLimited || !challenge.current?.mfaId || next === channel) return;
    clearErrors();
    channelInUse.current = next;
    trackCtaClick(CHANGE_CHANNEL_CTA[next], LoginScreens.MFA);
    if (await flow.handleResend()) {
      setChannel(next);
      setCode('');
    } else {
      channelInUse.current = channel;
    }
  }

  async function verify(given: string): Promise<'handed-over' | void> {
    remember.save(username);
    try {
      await flow.handleCodeSubmit(given);
    } catch {
      trackFormNext({ screenName: LoginScreens.MFA, ctaText: MFA_CTA, formStatus: 'failed' });
      return undefined;
    }
    return onCodeAccepted();
  }

  async function handleMfaComplete(given = code): Promise<void> {
    if (!challenge.current || isVerifying.current) return;
    clearErrors();
    if (given.length !== CODE_LENGTH) {
      setLocalError(`Please enter the complete ${CODE_LENGTH}-digit code.`);
      return;
    }
    trackCtaClick(MFA_CTA, LoginScreens.MFA);
    isVerifying.current = true;
    try {
      await underLoginLock(() => verify(given));
    } finally {
      isVerifying.current = false;
    }
  }

  return {
    code,
    channel,
    error: localError ?? flow.displayError,
    isLoading: flow.isLoading,
    isRateLimited: flow.isRateLimited,
    isDeviceRemembered: remember.isRemembered,
    rememberDevice: remember.choose,
    start({ mfaId, channel: first, reason }: LoginMfaChallenge, challengedUsername: string) {
      challenge.current = { mfaId, latestPushId: null, isChannelKnown: Boolean(first) };
      channelInUse.current = first ?? 'sms';
      setChannel(first ?? 'sms');
      reset();
      remember.start(challengedUsername, reason);
    },
    end() {
      challenge.current = null;
      reset();
    },
    changeCode(next: string) {
      if (shouldClearLoginMfaErrorOnCodeChange(code, next)) clearErrors();
      setCode(next);
    },
    resend() {
      clearErrors();
      return flow.handleResend();
    },
    changeLoginMfaMedium,
    handleMfaComplete,
  };
}
