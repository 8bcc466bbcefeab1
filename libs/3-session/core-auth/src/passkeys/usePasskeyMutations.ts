/*
 * Adds and removes passkeys, and settles changes whose answer never came. Each change runs inside
 * an outcome tracker under its credential id; when the result is unknown, the tracker's check
 * looks for that id in the platform's list. The mutation hooks then fire the analytics event,
 * reload the list on success, and show a toast if the page is no longer there to tell the player.
 */
import { useMutation, useQueryClient, type QueryClient } from '@tanstack/react-query';
import { isNotFound, NobodyWaitsError } from '@varantis/core-networking';
import { useIsShown } from '@varantis/platform';
import { useValue, type Observable } from '@varantis/state';
import { showToast } from '@varantis/ui/Toast';
import { z } from 'zod';
import type { IdentityApi } from '../identity/createIdentityApi';
import { createIdentityOutcomes } from '../identity/identityOutcomes';
import type { PasskeyCredential } from '../identity/passkeySchemas';
import { useIdentityMfaApi } from '../mfa/api/IdentityMfaProvider';
import { firePasskeyAnalyticsEvent, type PasskeyEvent } from './firePasskeyAnalyticsEvent';
import { generatePasskeyLabel } from './generatePasskeyLabel';
import { passkeyAdapter } from './passkeyAdapter';
import {
  errorText,
  isAlreadyRegisteredError,
  isDuplicateLabelError,
  isPasskeyLimitError,
  isUserCancelledError,
} from './passkeyErrors';
import { requireSessionToken } from './requireSessionToken';
import { PASSKEY_CREDENTIALS_QUERY_KEY } from './usePasskeyCredentials';

function reloadList(queryClient: QueryClient): void {
  // Not awaited: the mutation is done without waiting for the reload.
  void queryClient.invalidateQueries({ queryKey: PASSKEY_CREDENTIALS_QUERY_KEY });
}

const sayAdded = (isDone: boolean) =>
  isDone ? 'Your passkey was added.' : 'Your passkey was not added. Please try again.';
const sayRemoved = (isDone: boolean) =>
  isDone ? 'Your passkey was removed.' : 'Your passkey was not removed. Please try again.';

const PasskeySchema = z.object({ credentialId: z.string() });

/**
 * Reads the token afresh, since a check may run long after the change began.
 */
const findPasskey = async (api: IdentityApi, credentialId: string) =>
  (await api.getPasskeyCredentials(requireSessionToken())).find((passkey) => passkey.credentialId === credentialId);

/**
 * An addition is proved by its presence in the list. Until then the check returns undefined, which
 * means not known yet.
 */
const additions = createIdentityOutcomes<z.infer<typeof PasskeySchema>, PasskeyCredential>(
  'new-passkey',
  PasskeySchema,
  async (api, { credentialId }) => {
    const passkey = await findPasskey(api, credentialId);
    return passkey && { done: passkey };
  },
  sayAdded,
);

/**
 * The reverse: absence proves the removal. The done wrapper is needed because the result itself is
 * undefined and would otherwise look like no answer.
 */
const removals = createIdentityOutcomes<z.infer<typeof PasskeySchema>, void>(
  'removed-passkey',
  PasskeySchema,
  async (api, { credentialId }) => ((await findPasskey(api, credentialId)) ? undefined : { done: undefined }),
  sayRemoved,
);

/** Goes on with changes whose answer was lost before a restart. */
export function resumePasskeyChanges(): void {
  for (const { outcomes } of [additions, removals]) void outcomes.resume();
}

/** No answer came to the last press, and what became of it is being found out. */
export function useUnknownPasskeyChange() {
  return useValue(() => {
    // Takes the first change that is past sending; one still on its first request is not in doubt.
    const stateOf = ({ open$ }: { open$: Observable<Record<string, { state: string }>> }) =>
      Object.values(open$.get()).find(({ state }) => state !== 'sending')?.state;
    const added = stateOf(additions.outcomes);
    // An addition in doubt hides a removal in doubt, so only one is told at a time.
    const state = added ?? stateOf(removals.outcomes);
    return state ? { change: added ? 'added' : 'removed', isOverdue: state === 'overdue' } : undefined;
  });
}

/** Every credential that a device makes has one. */
const MadeSchema = z.object({ id: z.string().min(1) });

/**
 * The order is fixed: the platform's options feed the device's ceremony, and its credential goes
 * back with a label. A cancelled ceremony therefore ends before anything is tracked or stored.
 */
async function register(api: IdentityApi): Promise<PasskeyCredential> {
  const token = requireSessionToken();
  const { publicKey } = await api.passkeyRegisterOptions(token);
  const credential = await passkeyAdapter.create(publicKey);
  const complete = (attempt: number) =>
    api.passkeyRegisterComplete(token, { credential, label: generatePasskeyLabel(attempt) });
  // Read before the request is sent: a credential without an id could not be looked up if the
  // answer got lost.
  const { id: credentialId } = MadeSchema.parse(credential);
  return additions.carryOut(api, credentialId, { credentialId }, async () => {
    try {
      // The await keeps the rejection inside this try. The second attempt has none, so a label
      // refused twice reaches the caller.
      return await complete(0);
    } catch (error) {
      // Two passkeys within one minute.
      if (isDuplicateLabelError(error)) return complete(1);
      throw error;
    }
  });
}

/**
 * A label refused twice matches none of the three cases and becomes passkey_add_failed.
 */
function registrationFailure(error: unknown): PasskeyEvent {
  if (isUserCancelledError(error)) return { name: 'passkey_add_cancelled' };
  if (isPasskeyLimitError(error)) return { name: 'passkey_limit_reached' };
  if (isAlreadyRegisteredError(error)) return { name: 'passkey_add_duplicate' };
  return { name: 'passkey_add_failed', error: errorText(error) };
}

export function useRegisterPasskey() {
  const api = useIdentityMfaApi();
  const queryClient = useQueryClient();
  const isShown = useIsShown();
  return useMutation<PasskeyCredential, Error, void>({
    mutationKey: ['passkey', 'register'],
    mutationFn: () => register(api),
    onSuccess: () => {
      // A page that is still shown tells the player itself.
      if (!isShown.current) showToast(sayAdded(true));
      firePasskeyAnalyticsEvent({ name: 'passkey_added' });
      reloadList(queryClient);
    },
    onError: (error) => {
      // No toast for a player who cancelled, or when nobody waits for the answer any more. The
      // event is fired regardless.
      const isTold = isShown.current || isUserCancelledError(error) || error instanceof NobodyWaitsError;
      if (!isTold) showToast(sayAdded(false));
      firePasskeyAnalyticsEvent(registrationFailure(error));
    },
  });
}

export function useDeletePasskey() {
  const api = useIdentityMfaApi();
  const queryClient = useQueryClient();
  const isShown = useIsShown();
  return useMutation<void, Error, { credentialId: string }>({
    mutationKey: ['passkey', 'delete'],
    mutationFn: async ({ credentialId }) => {
      const token = requireSessionToken();
      // A passkey the platform no longer knows is what the player wanted, so not found ends as
      // success. Other errors go on to the tracker.
      await removals.carryOut(api, credentialId, { credentialId }, async () => {
        try {
          await api.deletePasskeyCredential(token, credentialId);
        } catch (error) {
          // Removed on another device.
          if (!isNotFound(error)) throw error;
        }
      });
    },
    onSuccess: () => {
      if (!isShown.current) showToast(sayRemoved(true));
      firePasskeyAnalyticsEvent({ name: 'passkey_removed' });
      reloadList(queryClient);
    },
    onError: (error) => {
      // A cancelled ceremony needs no test here, since a removal involves no device sheet.
      if (!isShown.current && !(error instanceof NobodyWaitsError)) showToast(sayRemoved(false));
      firePasskeyAnalyticsEvent({ name: 'passkey_remove_failed', error: errorText(error) });
    },
  });
}
