/*
 * Checks the one-time code for the email or phone that is being merged. The challenge id comes
 * from the merge context and is replaced by each resend; a verified code marks the leg as synced
 * and moves on to the success page. The shared MFA screen and flow do the rest, steered by the
 * strategy built here.
 */
import { useStillHere } from '@varantis/account-flow';
import { trackOneTimePasscode } from '@varantis/account-flow/analytics';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { authService } from '@varantis/core-auth';
import { createMfaHttpStatusError, useIdentityMfaApi, useMfaFlow, type MfaStrategy } from '@varantis/core-auth/mfa';
import { VerifyMFAScreen } from '@varantis/login/VerifyMFAScreen';
import { useRouter } from 'expo-router';
import { useRef } from 'react';
import type { MergeFlow } from './deriveMergeFlow';
import { useMergeAccountsContext, type MergeLeg } from './MergeAccountsProvider';
import { WithMatch } from './MergeStep';

const SCREEN = 'verify_mfa';

function CodeStep({ leg, value, derived }: { leg: MergeLeg; value: string; derived: MergeFlow }) {
  const router = useRouter();
  const askStillHere = useStillHere();
  const api = useIdentityMfaApi();
  const merge = useMergeAccountsContext();
  // A ref, as a resend changes it without a redraw and the next check must read the newest id. The
  // context's value counts only at mount.
  const mfaId = useRef(merge.initialChallengeId);

  /** A new code means asking for the same change again. */
  async function resendCode() {
    const patch = leg === 'email' ? { email: value } : { phone: value };
    const { mfaChallenge } = await authService
      .getGlobalAccountsApi()
      .syncProfile({ patch, globalIds: derived.globalIds });
    // Without a new challenge the former id stays in use.
    if (mfaChallenge) mfaId.current = mfaChallenge.id;
  }
  const strategy: MfaStrategy = {
    sendCode: resendCode,
    resendCode,
    async authenticateCode(code) {
      const { succeeded } = await api.authenticateMfaV1({ mfaId: mfaId.current ?? '', code });
      // A wrong code comes back as a result, so it is thrown here to count as a failure for the
      // flow.
      if (!succeeded) throw createMfaHttpStatusError(404, 'Incorrect authentication code');
    },
    isLoading: false,
    sendCodeOnMount: false,
  };
  const flow = useMfaFlow({
    strategy,
    onAuthError: () => trackOneTimePasscode('merge_accounts', { otp_status: 'failed', screen_name: SCREEN }),
  });

  async function verify(code: string) {
    // Taken before the wait and asked after it: if the answer is no, neither the leg is marked nor
    // the route replaced.
    const isStillHere = askStillHere();
    await flow.handleCodeSubmit(code);
    trackOneTimePasscode('merge_accounts', { otp_status: 'verified', screen_name: SCREEN });
    if (!isStillHere()) return;
    merge.markLegSynced(leg);
    router.replace(appRoutePaths.accountFlows.mergeAccountsSyncSuccess);
  }

  return (
    <VerifyMFAScreen
      contact={value}
      onVerify={verify}
      mfa={flow}
      onBack={router.back}
      onClose={() => merge.setIsLeaving(true)}
    />
  );
}

export function MergeVerifyMFARoute() {
  // Without a chosen leg there is no contact to verify, and nothing is drawn.
  const { currentLeg, selected } = useMergeAccountsContext();
  return (
    <WithMatch>
      {(derived) =>
        currentLeg && selected[currentLeg] ? (
          <CodeStep leg={currentLeg} value={selected[currentLeg].value} derived={derived} />
        ) : null
      }
    </WithMatch>
  );
}
