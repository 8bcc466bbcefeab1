import { AuthStatus, authState } from '@varantis/core-auth';
import { useValue } from '@varantis/state';
import { useRouter } from 'expo-router';
import { useEffect } from 'react';

import { KycProhibitedError, postKYC } from '../api';
import { Kyc } from '../store';
import { NOTHING_ELSE_KNOWN, watchKycStatusForDiffusion } from './pushedStatus';

const FIRST_RETRY_MS = 2000;
const LONGEST_RETRY_MS = 30_000;

/** Asks until there is an answer: without one the player may not bet. Returns the way to stop. */
function checkPlayer(): () => void {
  let isWanted = true;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const attempt = async (failures: number) => {
    try {
      await Kyc.refetch('login');
    } catch (error) {
      // The verification screens tell the player what to do, and "rejected" is the way to them.
      if (isWanted && error instanceof KycProhibitedError) Kyc.setResult({ ...NOTHING_ELSE_KNOWN, status: 'rejected' });
    }
    // An answer doesn't count either when it was asked for somebody else.
    if (!isWanted || !Kyc.isLoading()) return;
    timer = setTimeout(() => void attempt(failures + 1), Math.min(FIRST_RETRY_MS * 2 ** failures, LONGEST_RETRY_MS));
  };
  void attempt(0);
  return () => {
    isWanted = false;
    clearTimeout(timer);
  };
}

/** Keeps the identity status of whoever is logged in. For the root, once. */
export function usePostLoginKycCheck(): void {
  const router = useRouter();
  useEffect(() => Kyc.registerRouter(router), [router]);

  const playerId = useValue(() =>
    authState.status.get() === AuthStatus.AUTHENTICATED ? authState.playerId.get() : null,
  );
  useEffect(() => {
    Kyc.registerFetcher(postKYC);
    return watchKycStatusForDiffusion();
  }, []);
  useEffect(() => (playerId ? checkPlayer() : undefined), [playerId]);
}
