/*
 * Picks a failure up from a shared observable, empties that and hands the failure on as a login
 * error through the caller's function.
 */
import { AuthServiceLoginError } from '@varantis/core-auth';
import { useValue } from '@varantis/state';
import { useEffect, useEffectEvent } from 'react';
import { loginFailure$ } from './loginObservables';
import { LATE_FAILURE_CODE } from './loginTexts';

/** Tells of a login that went on after its screen had closed, and failed then. */
export function useLateFailure(fail: (error: Error) => void): void {
  const failure = useValue(loginFailure$);
  const tell = useEffectEvent(() => {
    if (!failure) return;
    const { title, subtext } = failure;
    // Emptied first, so that a failure is told once; the effect then runs again with null and
    // stops at the check above.
    loginFailure$.set(null);
    const payload = {
      status: null,
      body: null,
      code: LATE_FAILURE_CODE,
      displayMessage: title,
      displaySubtext: subtext,
    };
    fail(new AuthServiceLoginError(title, { payload }));
  });
  useEffect(() => tell(), [failure]);
}
