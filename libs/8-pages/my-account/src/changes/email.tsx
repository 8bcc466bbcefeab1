/*
 * Runs the email change: enter the new address, confirm it with a code, see the result. The enter
 * step checks the format on the device, asks whether the address is free and then lets the shared
 * step send it. The address that passed the check is kept in the flow's memory, where the code
 * step takes it for its own request and the success page for its text. A confirmed change also
 * turns off biometric sign-in.
 */
import {
  AccountFlowLayout,
  enterChangeEmailSchema,
  firstMessage,
  INVALID_CHANGE_EMAIL_MESSAGE,
} from '@varantis/account-flow';
import { reportProfileUpdateError } from '@varantis/account-flow/analytics';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { authService, useUser } from '@varantis/core-auth';
import { normalizeMfaError } from '@varantis/core-auth/mfa';
import { biometricService } from '@varantis/login/biometrics';
import { TextField, type TextFieldHandle } from '@varantis/ui/TextField';
import { useLocalSearchParams } from 'expo-router';
import { useRef, useState } from 'react';
import { ChangeCodeStep } from './ChangeCodeStep';
import { ChangeStack } from './ChangeStack';
import { ChangeSuccess } from './ChangeSuccess';
import { ContinueButton, errorProps } from './ContinueButton';
import { createFlowMemory } from './createFlowMemory';
import { useEnterStep } from './useEnterStep';

const paths = appRoutePaths.accountFlows;
const flow = 'change_email';
const change = { field_type: 'email', screen_name: 'account_change_email' } as const;
const TAKEN = 'This email address is already registered';

/**
 * The remembered value is the new address itself, as a plain string.
 */
const [ChangeEmailProvider, useChangeEmailContext] = createFlowMemory<string>('ChangeEmail');

export const ChangeEmailLayout = () => (
  <ChangeEmailProvider>
    <ChangeStack label="Change email address" first="enter-email" />
  </ChangeEmailProvider>
);

/**
 * The address in the link only prefills the field when it equals the signed-in user's own;
 * otherwise the field starts empty.
 */
export function EnterEmailScreen() {
  const { currentEmail } = useLocalSearchParams<{ currentEmail?: string }>();
  const memory = useChangeEmailContext();
  const step = useEnterStep({
    flow,
    screen: 'enter_email',
    change,
    memory,
    verifyPath: paths.changeEmailVerifyMfa,
  });
  const field = useRef<TextFieldHandle>(null);
  const { user } = useUser();
  // Anybody can write an address into a link, and would get the account's codes there.
  const [email, setEmail] = useState(currentEmail && currentEmail === user?.email ? currentEmail : '');
  const [message, setMessage] = useState('');

  // Shows the message at the field, passes it to the shared step and puts the cursor back, so that
  // the player can correct the entry at once.
  function refuse(text: string) {
    setMessage(text);
    step.refuse(text);
    field.current?.focus();
  }

  /** The platform decides in the end: without an answer to this question the change goes out all the same. */
  async function isFree(address: string, universe: string): Promise<boolean> {
    try {
      // Only a plain true counts as free. Any other answer falls through to the refusal below,
      // while a thrown error takes the other way out and lets the change go on.
      if ((await authService.getGlobalAccountsApi().validateUniqueness({ email: address, universe })) === true) {
        return true;
      }
    } catch (failure) {
      console.warn('EnterEmailScreen: uniqueness pre-check failed; continuing', failure);
      reportProfileUpdateError(failure, normalizeMfaError(failure), {
        flow,
        step: 'uniqueness_check',
        globalId: step.globalId(),
      });
      return true;
    }
    refuse(TAKEN);
    // A taken address is reported as a failure of its own kind; the format check in handleContinue
    // does not report one here.
    step.fail({ failure_reason: 'field_taken', error_message: TAKEN });
    return false;
  }

  function handleContinue() {
    // Enter in the field comes here too, past the disabled button, so a running send has to be
    // checked for again.
    if (step.isBusyNow()) return;
    step.pressed();
    setMessage('');
    const checked = enterChangeEmailSchema.safeParse({ email });
    if (!checked.success) {
      refuse(firstMessage(checked.error, 'email') ?? INVALID_CHANGE_EMAIL_MESSAGE);
      return;
    }
    // From here on the schema's output is used, not the typed text, so that the address checked
    // for uniqueness, sent and remembered is one and the same.
    const address = checked.data.email;
    // The uniqueness check goes along as a callback, because the shared step supplies the universe
    // to ask in.
    void step.send({ email: address }, address, (universe) => isFree(address, universe));
  }

  return (
    <AccountFlowLayout
      {...step.frame}
      headerTitle="EMAIL ADDRESS"
      subtitle="To change your email, you'll need to verify your account with a code sent to your phone."
      cta={<ContinueButton isBusy={step.isBusy} onPress={handleContinue} />}
    >
      <TextField
        ref={field}
        label="Email Address"
        labelTextSize="sm-bold"
        testID="change-email-field"
        type="email"
        autoComplete="email"
        textContentType="emailAddress"
        placeholder="name@example.com"
        autoFocus
        returnKeyType="next"
        blurOnSubmit={false}
        value={email}
        onChange={(text) => {
          setEmail(text.replace(/\s/g, ''));
          setMessage('');
        }}
        onBlur={() => step.leftField('email', email, message)}
        onSubmitEditing={handleContinue}
        {...errorProps(message)}
      />
    </AccountFlowLayout>
  );
}

/**
 * The new address doubles as the new contact. Turning off biometrics is not waited for and its
 * failure is swallowed, so it cannot hold up or undo a change that has gone through.
 */
export function ChangeEmailVerifyMFARoute() {
  return (
    <ChangeCodeStep
      flow={flow}
      change={change}
      start={paths.changeEmailEnterEmail}
      successPath={paths.changeEmailSuccess}
      memory={useChangeEmailContext()}
      patch={(email) => ({ email })}
      newContact={(email) => email}
      // The stored sign-in name is wrong from now on.
      onChanged={() => void Promise.resolve(biometricService.disableBiometric('email_changed')).catch(() => undefined)}
      errorMessages={{
        send422: 'No change to apply. Please enter a different email address.',
        send404: 'An error occurred. Please try again later.',
      }}
    />
  );
}

/**
 * Needs the address in memory with the code confirmed; opened without them, it leads back to the
 * enter step.
 */
export function ChangeEmailSuccessScreen() {
  return (
    <ChangeSuccess
      flow={flow}
      start={paths.changeEmailEnterEmail}
      memory={useChangeEmailContext()}
      message={(email) => `Your email has been successfully changed to ${email}`}
      note="You'll use this email address to sign in from now on."
    />
  );
}
