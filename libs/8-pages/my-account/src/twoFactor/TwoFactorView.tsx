/*
 * Shows whether two-factor authentication is on, with a button that opens the flow to change it.
 * The order of the checks matters: an unknown change comes first, then loading, then failure, and
 * only a valid status reaches the button. The change itself happens in the toggle flow.
 */
import { ViewFailed, ViewLayout, ViewLoading } from '@varantis/account-flow/views';
import { useMfaSettings, useUnknownTwoFactorChange } from '@varantis/core-auth/mfa';
import { Button } from '@varantis/ui/Button';
import { Body } from '@varantis/ui/Typography';
import { z } from 'zod';
import { openToggleTwoFactor } from './toggleTwoFactor';
import { TwoFactorFindingOut } from './TwoFactorFindingOut';

const Status = z.object({ isRequested: z.boolean() });

/** Whether a login asks for a code, and the way to change that. */
export function TwoFactorView() {
  const { data, isFetching, refetch } = useMfaSettings();
  const unknown = useUnknownTwoFactorChange();
  // `safeParse` doesn't throw, so absent or misshapen data ends in the failed view with its retry.
  const status = Status.safeParse(data);
  // While a change is unresolved, a loaded status may be out of date, and without the button no
  // second change can start here.
  if (unknown) {
    return (
      <ViewLayout>
        <TwoFactorFindingOut {...unknown} />
      </ViewLayout>
    );
  }
  // Comes before the failure check, because data that hasn't arrived fails the parse as well.
  if (isFetching) return <ViewLoading />;
  if (!status.success) return <ViewFailed onRetry={() => void refetch()} />;
  const { isRequested } = status.data;
  return (
    <ViewLayout
      title={`Two-Factor Authentication is ${isRequested ? 'on' : 'off'}`}
      titleBold
      subtitle="With it, each login asks for a code that we send to your phone, so that a stolen password alone opens nothing."
    >
      <Button
        fluid
        size="lg"
        type={isRequested ? 'secondary' : 'primary'}
        text={isRequested ? 'Turn Off' : 'Turn On'}
        testID="two-factor-toggle"
        onPress={() => openToggleTwoFactor(isRequested ? 'disable' : 'enable')}
      />
      <Body size="sm" color="fg-moderate" className="mt-md">
        You will be asked for a code to confirm the change.
      </Body>
    </ViewLayout>
  );
}
