/*
 * Draws the form for the new password. What is typed, whether it may be sent, the sending and the
 * notices all come from useNewPassword, and this screen only connects them to the fields, the
 * button and the layout.
 */
import { AccountFlowLayout, useCloseFlow, useOnFirstShow } from '@varantis/account-flow';
import { NewPasswordFields } from '@varantis/account-flow/password';
import { Button } from '@varantis/ui/Button';
import { useRouter } from 'expo-router';
import { ForgotPasswordScreens, trackFormFlow } from './forgotPasswordAnalytics';
import { CHANGE_PASSWORD_CTA, useNewPassword } from './useNewPassword';

/**
 * The button is off until the form is ready and again while it is pending. Ready does not mean
 * that both entries match: a mismatch is found at the press and shown then.
 */
export function NewPasswordScreen() {
  const router = useRouter();
  const closeFlow = useCloseFlow();
  const form = useNewPassword();
  useOnFirstShow(() => trackFormFlow(ForgotPasswordScreens.NEW_PASSWORD));
  return (
    <AccountFlowLayout
      headerTitle="CREATE NEW PASSWORD"
      subtitle="Strong passwords keep your account safer."
      showBackButton
      onBack={router.back}
      onClose={closeFlow}
      notification={form.notification}
      onDismissNotification={form.dismissNotification}
      footer={
        <Button
          fluid
          size="lg"
          type="primary"
          text={CHANGE_PASSWORD_CTA}
          testID="change-password"
          disabled={!form.isReady || form.isPending}
          status={form.isPending ? 'pending' : undefined}
          onPress={form.handleContinue}
        />
      }
    >
      <NewPasswordFields {...form.fields} autoFocus />
    </AccountFlowLayout>
  );
}
