/*
 * Joins the first-version push and check mutations into a strategy for recovery. The request step
 * has already sent a code, so its challenge seeds the id and nothing is sent on mount. Each later
 * push replaces that id here and also hands it to `setMfaId`.
 */
import type { IdentityApi } from '../../identity/createIdentityApi';
import { useMfaAuthenticate, useMfaPushV1 } from '../api/mfaMutations';
import type { MfaStrategy } from '../flow/types';
import { useMfaIdRef } from '../flow/useMfaIdRef';
import { pushStrategy } from './pushStrategy';

interface ForgotCredentialsMfaStrategyOptions<Contact> {
  contactInfo: Contact;
  /**
   * Lets the caller decide how its kind of contact, such as an address or a number, is named in
   * the push.
   */
  createPushBody: (contactInfo: Contact) => Parameters<IdentityApi['pushMfaCodeV1']>[0];
  /** The challenge of the request step, and where a newer one is kept. */
  mfaId: string | null | undefined;
  setMfaId: (mfaId: string) => void;
  onSuccess: () => unknown;
}

/** Recovery of a forgotten e-mail address or password. */
export function useForgotCredentialsMfaStrategy<Contact>(
  options: ForgotCredentialsMfaStrategyOptions<Contact>,
): MfaStrategy {
  const { contactInfo, createPushBody, mfaId, setMfaId, onSuccess } = options;
  const push = useMfaPushV1();
  const check = useMfaAuthenticate();
  return pushStrategy({
    mfaId: useMfaIdRef(mfaId),
    // The async wrapper turns an error thrown by `createPushBody` into a rejected promise, like a
    // failed push.
    push: async () => push.mutateAsync(createPushBody(contactInfo)),
    onPushed: setMfaId,
    check: check.mutateAsync,
    reset: check.reset,
    complete: () => onSuccess(),
    isLoading: push.isPending || check.isPending,
    sendCodeOnMount: false,
  });
}
