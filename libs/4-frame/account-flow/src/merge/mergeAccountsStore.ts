/*
 * Keeps the state of the account merge in one observable, changed through small setters and put
 * back to its start as a whole, also by the player scope, so that one player's match is not left
 * for the next.
 */
import type { AccountMatchResponse } from '@varantis/core-auth';
import { playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';

type MergeResult = 'success' | 'failure';

interface MergeAccountsState {
  /** The match that the merge flow works on. */
  matchResponse: AccountMatchResponse | null;
  promptedThisSession: boolean;
  flowOpen: boolean;
  /** How the last merge ended, until its toast has gone. */
  mergeResult: MergeResult | null;
}

/**
 * A function, so each reset sets a fresh object and nothing written earlier can come back through
 * a shared one.
 */
const initialState = (): MergeAccountsState => ({
  matchResponse: null,
  promptedThisSession: false,
  flowOpen: false,
  mergeResult: null,
});

export const mergeAccounts$ = observable<MergeAccountsState>(initialState());

export const setMergeMatchResponse = (response: AccountMatchResponse | null) =>
  mergeAccounts$.matchResponse.set(response);
export const markMergePrompted = () => mergeAccounts$.promptedThisSession.set(true);
export const setMergeFlowOpen = (open: boolean) => mergeAccounts$.flowOpen.set(open);
export const setMergeResult = (result: MergeResult | null) => mergeAccounts$.mergeResult.set(result);
export const resetMergeAccounts = () => mergeAccounts$.set(initialState());

// Runs as the module loads, so the reset is in place once anything imports the store.
playerScope.register({ name: 'merge-accounts', reset: resetMergeAccounts });
