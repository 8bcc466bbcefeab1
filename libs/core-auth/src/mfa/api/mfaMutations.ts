/*
 * Wraps the MFA calls of the identity API as react-query mutations. One factory builds the push
 * and authenticate hooks, which differ only in the API method and cache key. Turning MFA on or off
 * has its own hook, because it picks between two calls and must refresh the cached settings
 * afterwards.
 */
import { useMutation, useQueryClient } from '@tanstack/react-query';
import type { IdentityApi } from '../../identity/createIdentityApi';
import { useIdentityMfaApi } from './IdentityMfaProvider';
import { MFA_SETTINGS_QUERY_KEY } from './useMfaSettings';

export interface MfaMutationOptions {
  /** Screens that give the same text can be told apart from the others in the cache. */
  fixedCacheKey?: string;
}

type Operation = 'pushMfaCode' | 'pushMfaCodeV1' | 'authenticateMfaV1' | 'authenticateMfaV2' | 'authenticateMfaV3';

/**
 * Input and result types are derived from the named API method, so a changed signature there
 * reaches the hook without edits here.
 */
function mutationHook<Name extends Operation>(name: Name, key: string) {
  type Input = Parameters<IdentityApi[Name]>[0];
  type Result = Awaited<ReturnType<IdentityApi[Name]>>;
  return function useMfaMutation({ fixedCacheKey }: MfaMutationOptions = {}) {
    const api = useIdentityMfaApi();
    const call = api[name] as (input: Input) => Promise<Result>;
    // With fixedCacheKey 'a' the push hook's key is ['mfa', 'push', 'a']; without one, or with an
    // empty one, it is ['mfa', 'push'].
    return useMutation<Result, Error, Input>({
      mutationKey: ['mfa', key, ...(fixedCacheKey ? [fixedCacheKey] : [])],
      mutationFn: (input) => call(input),
    });
  };
}

export const useMfaPush = mutationHook('pushMfaCode', 'push');
export const useMfaPushV1 = mutationHook('pushMfaCodeV1', 'push-v1');
export const useMfaAuthenticate = mutationHook('authenticateMfaV1', 'authenticate');
export const useMfaAuthenticateV2 = mutationHook('authenticateMfaV2', 'authenticate-v2');
export const useMfaAuthenticateV3 = mutationHook('authenticateMfaV3', 'authenticate-v3');

export interface MfaEnableDisableInput {
  /** Anything but "enable" disables. */
  action: string;
  sessionToken: string;
  mfaId: string;
}

export function useMfaEnableDisable() {
  const api = useIdentityMfaApi();
  const queryClient = useQueryClient();
  return useMutation<void, Error, MfaEnableDisableInput>({
    mutationKey: ['mfa', 'enable-disable'],
    mutationFn: ({ action, sessionToken, mfaId }) =>
      action === 'enable' ? api.enableMfa(sessionToken, mfaId) : api.disableMfa(sessionToken, mfaId),
    // Not awaited, so the mutation settles without waiting for the settings to be fetched again. A
    // failed call leaves the cached settings as they were.
    onSuccess: () => {
      void queryClient.invalidateQueries({ queryKey: MFA_SETTINGS_QUERY_KEY });
    },
  });
}
