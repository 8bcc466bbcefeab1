/*
 * Keeps what the payments view and the tracking of its requests share: the query key, the read of
 * the preferences and the outcomes of a lock request.
 */
import { cashierApi, getApiContextOrThrow } from '@varantis/cashier/api';
import { ownerOfRequest } from '@varantis/core-auth';
import { createOutcomes } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { MAY_TAKE_MS, tellWhatHolds } from '@varantis/responsible-gaming/outcomes';
import { queryClient } from '@varantis/sportsbook-shared';
import { z } from 'zod';

export const KEY = ['payments-preferences'];
playerScope.register({ name: 'payments preferences', keys: [KEY] });

export const readPreferences = () => cashierApi.getPaymentsPreferences(getApiContextOrThrow());

export const UNMADE = 'Your choice about withdrawals was not saved';

/** Whether the player can call a pending withdrawal back. */
export const lockChanges = createOutcomes<{ isLocked: boolean }, void>({
  name: 'withdrawal-lock',
  request: z.object({ isLocked: z.boolean() }),
  owner: ownerOfRequest,
  mayTakeMs: MAY_TAKE_MS,
  // Asked for true, a record of true gives an object, which means done. A record that still says
  // false gives plain undefined; the wrapper tells the two apart, as the result itself is void.
  readRecord: async ({ isLocked }) =>
    (await readPreferences()).lockCancelWithdrawals === isLocked ? { done: undefined } : undefined,
  onLateOutcome: (outcome) => {
    tellWhatHolds(outcome, UNMADE);
    // A payments view that is open then reads the record again.
    void queryClient.invalidateQueries({ queryKey: KEY });
  },
});
