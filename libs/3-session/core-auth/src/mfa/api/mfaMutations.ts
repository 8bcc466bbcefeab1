/*
 * Wraps the identity client's code requests and the two-factor switch as mutations. Sending and
 * checking codes share one small factory, while the switch runs through an outcome tracker that
 * can ask the platform whether a change holds when its answer was lost. A finished switch
 * refreshes the settings query, and its result is told by a toast if the screen is no longer
 * shown.
 */
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { NobodyWaitsError } from '@varantis/core-networking';
import { useIsShown } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { showToast } from '@varantis/ui/Toast';
import { z } from 'zod';
import type { IdentityApi } from '../../identity/createIdentityApi';
import { createIdentityOutcomes } from '../../identity/identityOutcomes';
import { authState } from '../../state/authState';
import { useIdentityMfaApi } from './IdentityMfaProvider';
import { MFA_SETTINGS_QUERY_KEY } from './useMfaSettings';

interface MfaMutationOptions {
  /** Screens that give the same text can be told apart from the others in the cache. */
  fixedCacheKey?: string;
}

type Operation = 'pushMfaCode' | 'pushMfaCodeV1' | 'authenticateMfaV1' | 'authenticateMfaV2' | 'authenticateMfaV3';

/**
 * Builds one hook per client method; input and result types follow from the method's name, so a
 * wrong argument fails at compile time.
 */
function mutationHook<Name extends Operation>(name: Name, key: string) {
  type Input = Parameters<IdentityApi[Name]>[0];
  type Result = Awaited<ReturnType<IdentityApi[Name]>>;
  return function useMfaMutation({ fixedCacheKey }: MfaMutationOptions = {}) {
    const api = useIdentityMfaApi();
    // The method is taken off its object and called alone, so it must not depend on `this`.
    const call = api[name] as (input: Input) => Promise<Result>;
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

interface MfaEnableDisableInput {
  /** Anything but "enable" disables. */
  action: string;
  sessionToken: string;
  mfaId: string;
}

const StatusSchema = z.object({ isRequested: z.boolean() });

/**
 * A failed change leaves the opposite state: with `isOn` true and `isDone` false the two differ,
 * so the text says "off: your change was not made."
 */
const saySwitched = (isDone: boolean, { isOn }: { isOn: boolean }) =>
  `Two-Factor Authentication is ${isDone === isOn ? 'on' : 'off'}${isDone ? '.' : ': your change was not made.'}`;

/** The code counts once: pressed again after a lost answer, it would be refused although the change holds. */
const switches = createIdentityOutcomes<{ isOn: boolean }, void>(
  'two-factor',
  z.object({ isOn: z.boolean() }),
  async (api, { isOn }) => {
    const status = await api.getMfaActiveStatus(authState.user.peek()?.globalId ?? '');
    // The result is void, so it is wrapped in an object to tell "the change holds" from a plain
    // undefined, "the status does not match". An answer of another shape makes the parse throw.
    return StatusSchema.parse(status).isRequested === isOn ? { done: undefined } : undefined;
  },
  saySwitched,
);

/** Goes on with a switch whose answer was lost before a restart. */
export const resumeTwoFactorChange = (): void => void switches.outcomes.resume();

/** No answer came to the last switch, and what became of it is being found out. */
export function useUnknownTwoFactorChange() {
  return useValue(() => {
    const open = switches.outcomes.open$['two-factor']?.get();
    // A request still in the `sending` state is left out, as its own mutation reports it.
    return open && open.state !== 'sending'
      ? { isOn: open.request.isOn, isOverdue: open.state === 'overdue' }
      : undefined;
  });
}

export function useMfaEnableDisable() {
  const isShown = useIsShown();
  const api = useIdentityMfaApi();
  const queryClient = useQueryClient();
  return useMutation<void, Error, MfaEnableDisableInput>({
    mutationKey: ['mfa', 'enable-disable'],
    mutationFn: ({ action, sessionToken, mfaId }) => {
      const isOn = action === 'enable';
      // Only `isOn` becomes part of the tracked request; the session token and the id stay inside
      // the callback.
      return switches.carryOut(api, 'two-factor', { isOn }, () =>
        isOn ? api.enableMfa(sessionToken, mfaId) : api.disableMfa(sessionToken, mfaId),
      );
    },
    onSuccess: (_answer, { action }) => {
      // Read when the answer arrives, not when the button was pressed: the player may have left in
      // between.
      if (!isShown.current) showToast(saySwitched(true, { isOn: action === 'enable' }));
      // The key is a prefix, so it also matches the query that has the player's id appended.
      void queryClient.invalidateQueries({ queryKey: MFA_SETTINGS_QUERY_KEY });
    },
    onError: (error, { action }) => {
      // A `NobodyWaitsError` gets no toast, since it does not show that the change failed.
      if (!isShown.current && !(error instanceof NobodyWaitsError))
        showToast(saySwitched(false, { isOn: action === 'enable' }));
    },
  });
}
