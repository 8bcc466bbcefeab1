/*
 * Runs the change of the mobile number: enter, confirm by code, success. The field holds a
 * formatted US number, the schema's output becomes a number with its country code, and that form
 * is used for the uniqueness check, the request and the memory. Unlike the email flow, this one
 * stops when the uniqueness check gets no answer. The code step reads the number from memory both
 * as the patch and as the new contact, and the success page formats it for reading again.
 */
import {
  AccountFlowLayout,
  classifyAccountChangeFailure,
  enterChangeMobileSchema,
  firstMessage,
  formatUsPhoneInput,
  INVALID_CHANGE_MOBILE_MESSAGE,
  PHONE_TAKEN_NOTIFICATION,
  PHONE_UNIQUENESS_ERROR_NOTIFICATION,
  toUsPhoneDigits,
} from '@varantis/account-flow';
import { reportProfileUpdateError } from '@varantis/account-flow/analytics';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { authService, useUser } from '@varantis/core-auth';
import { normalizeMfaError } from '@varantis/core-auth/mfa';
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
const flow = 'change_mobile';
const change = { field_type: 'phone', screen_name: 'account_change_phone' } as const;
const TAKEN = 'Phone number already taken';

/** With "+1" and ten digits. */
const [ChangeMobileProvider, useChangeMobileContext] = createFlowMemory<string>('ChangeMobile');

export const ChangeMobileLayout = () => (
  <ChangeMobileProvider>
    <ChangeStack label="Change mobile number" first="enter-mobile" />
  </ChangeMobileProvider>
);

export function EnterMobileScreen() {
  const { currentPhone } = useLocalSearchParams<{ currentPhone?: string }>();
  const memory = useChangeMobileContext();
  const step = useEnterStep({
    flow,
    screen: 'enter_mobile',
    change,
    memory,
    verifyPath: paths.changeMobileVerifyMfa,
  });
  const field = useRef<TextFieldHandle>(null);
  const { user } = useUser();
  // Worked out once, on the first render; a user record that arrives or changes later does not
  // fill the field.
  const [phone, setPhone] = useState(() => {
    // The number on file is cut down to its digits and searched rather than compared, because it
    // may carry a country code: "+1 917-123-4567" becomes "19171234567", which contains
    // "9171234567". Without a user the field stays empty.
    const digits = toUsPhoneDigits(currentPhone ?? '');
    // Anybody can write a number into a link, and would get the account's codes there.
    return user?.mobileNumber.replace(/\D/g, '').includes(digits) ? formatUsPhoneInput(digits) : '';
  });
  const [message, setMessage] = useState('');

  /** Codes go to this number from now on, so that without an answer nothing is changed. */
  async function isFree(number: string, universe: string): Promise<boolean> {
    // Has three outcomes: free goes on, taken and failed both stop, but each of those two with its
    // own notice and report.
    try {
      if ((await authService.getGlobalAccountsApi().validateUniqueness({ phone: number, universe })) === true) {
        return true;
      }
      // Shown as a notice on the page and not as an error at the field: the number is well formed,
      // it just belongs to another account.
      step.setNotification(PHONE_TAKEN_NOTIFICATION);
      step.tell(TAKEN, 'validation');
      step.fail({ failure_reason: 'field_taken', error_message: TAKEN });
    } catch (failure) {
      console.warn('EnterMobileScreen: uniqueness pre-check failed', failure);
      reportProfileUpdateError(failure, normalizeMfaError(failure), {
        flow,
        step: 'uniqueness_check',
        globalId: step.globalId(),
      });
      // Says that the check failed, not that the number is taken, so the player knows that the
      // same number can be tried again.
      step.setNotification(PHONE_UNIQUENESS_ERROR_NOTIFICATION);
      step.tell('Uniqueness check failed', 'network');
      // The kind of failure is derived from the error itself, whereas a taken number has a fixed
      // reason.
      step.fail(classifyAccountChangeFailure(failure, 'submit'));
    }
    // Reached after either kind of stop. The player has been told by then, so false only has to
    // hold the request back.
    return false;
  }

  function handleContinue() {
    // The field's submit key calls this as well, so a send that is already running must be caught
    // here.
    if (step.isBusyNow()) return;
    step.pressed();
    setMessage('');
    const checked = enterChangeMobileSchema.safeParse({ phone });
    if (!checked.success) {
      // The schema's own message comes first; the general one covers an error that has none for
      // this field.
      const text = firstMessage(checked.error, 'phone') ?? INVALID_CHANGE_MOBILE_MESSAGE;
      setMessage(text);
      step.refuse(text);
      field.current?.focus();
      return;
    }
    // The checked ten digits get the country code once, here: "9171234567" becomes "+19171234567".
    // The later steps rely on this form, and the success page takes the prefix off again.
    const number = `+1${checked.data.phone}`;
    void step.send({ phone: number }, number, (universe) => isFree(number, universe));
  }

  return (
    <AccountFlowLayout
      {...step.frame}
      headerTitle="MOBILE PHONE NUMBER"
      subtitle="To update your phone number, edit your information below. After submission, you'll need to verify the change using multi-factor authentication."
      cta={<ContinueButton isBusy={step.isBusy} onPress={handleContinue} />}
    >
      <TextField
        ref={field}
        label="Phone Number"
        labelTextSize="sm-bold"
        testID="change-mobile-field"
        type="tel"
        mostSigns={10}
        autoComplete="tel-national"
        textContentType="telephoneNumber"
        placeholder="917-123-4567"
        autoFocus
        returnKeyType="next"
        blurOnSubmit={false}
        value={phone}
        onChange={(text) => {
          // Formats on each keystroke, so the state holds the formatted text. That is why the
          // schema's output and not this text is sent.
          setPhone(formatUsPhoneInput(text));
          setMessage('');
        }}
        onBlur={() => step.leftField('phone', phone, message)}
        onSubmitEditing={handleContinue}
        {...errorProps(message)}
      />
    </AccountFlowLayout>
  );
}

/**
 * The number goes out as it was remembered, country code included, and also serves as the new
 * contact for the code step.
 */
export function ChangeMobileVerifyMFARoute() {
  return (
    <ChangeCodeStep
      flow={flow}
      change={change}
      start={paths.changeMobileEnterMobile}
      successPath={paths.changeMobileSuccess}
      memory={useChangeMobileContext()}
      patch={(phone) => ({ phone })}
      newContact={(phone) => phone}
      errorMessages={{
        send422: 'No change to apply. Please enter a different phone number.',
        send404: 'An error occurred. Please try again later.',
      }}
    />
  );
}

/**
 * Removes the leading "+1" before formatting, so "+19171234567" is formatted from "9171234567".
 * The pattern is tied to the start, so a "1" further on is left alone.
 */
export function ChangeMobileSuccessScreen() {
  return (
    <ChangeSuccess
      flow={flow}
      start={paths.changeMobileEnterMobile}
      memory={useChangeMobileContext()}
      message={(phone) =>
        `Your phone number has been successfully changed to ${formatUsPhoneInput(phone.replace(/^\+1/, ''))}`
      }
      note="You'll receive future security codes at this number."
    />
  );
}
