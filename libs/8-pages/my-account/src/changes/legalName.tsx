/*
 * Runs the legal name change through the same three steps as the other details: enter, confirm by
 * code, success. The enter step cleans both names, stops at the first one with an error and
 * otherwise sends them together. The cleaned pair is what the flow's memory keeps, so the code
 * step repeats it in its patch and the success page prints it.
 */
import {
  AccountFlowLayout,
  findNameError,
  LIMIT_REACHED_NAME_CHANGE_NOTIFICATION,
  toPlainText,
} from '@varantis/account-flow';
import { appRoutePaths } from '@varantis/account-flow/routes';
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
const flow = 'change_legal_name';

interface LegalName {
  firstName: string;
  lastName: string;
}

/**
 * Both names are kept as one value, so setting a new pair also cancels a confirmation given for
 * the old one.
 */
const [ChangeLegalNameProvider, useChangeLegalNameContext] = createFlowMemory<LegalName>('ChangeLegalName');

export const ChangeLegalNameLayout = () => (
  <ChangeLegalNameProvider>
    <ChangeStack label="Change legal name" first="enter-legal-name" />
  </ChangeLegalNameProvider>
);

const noMessages = { firstName: '', lastName: '' };
/**
 * First name before last name, as on the screen: the first error in this order is the one that is
 * shown.
 */
const FIELDS = ['firstName', 'lastName'] as const;

/**
 * Null means that the name is fine. Empty text gets its own request here and does not reach
 * findNameError: an empty lastName gives "Please enter your last name".
 */
const findError = (field: keyof LegalName, text: string): string | null =>
  text ? findNameError(text) : `Please enter your ${field === 'firstName' ? 'first' : 'last'} name`;

export function EnterLegalNameScreen() {
  const params = useLocalSearchParams<{ firstName?: string; lastName?: string }>();
  // This flow passes a notice of its own for the limit on name changes.
  const step = useEnterStep({
    flow,
    screen: 'enter_legal_name',
    memory: useChangeLegalNameContext(),
    verifyPath: paths.changeLegalNameVerifyMfa,
    limitNotice: LIMIT_REACHED_NAME_CHANGE_NOTIFICATION,
  });
  // The names in the link are only a starting point for the fields. Later changes to the link do
  // not overwrite what was typed.
  const [name, setName] = useState<LegalName>({ firstName: params.firstName ?? '', lastName: params.lastName ?? '' });
  const [messages, setMessages] = useState(noMessages);
  const first = useRef<TextFieldHandle>(null);
  const last = useRef<TextFieldHandle>(null);

  function handleContinue() {
    if (step.isBusyNow()) return;
    step.pressed();
    // Cleaned before the check, so that what is judged is also what is sent and remembered. The
    // fields themselves keep the text as it was typed.
    const entered = { firstName: toPlainText(name.firstName), lastName: toPlainText(name.lastName) };
    // Stops at the first error. If both names are empty, only the first name is marked, and the
    // last name gets its turn on the next press.
    const wrong = FIELDS.find((field) => findError(field, entered[field]));
    if (!wrong) {
      setMessages(noMessages);
      void step.send({ name: entered }, entered);
      return;
    }
    // The same check runs again to get the text, since find returns the field and not the message.
    // The fallback only satisfies the type: a field found wrong has a message.
    const text = findError(wrong, entered[wrong]) ?? '';
    // Starting from the blank messages clears an error left on the other field.
    setMessages({ ...noMessages, [wrong]: text });
    step.refuse(text);
    // The cursor goes to the field that carries the message.
    (wrong === 'firstName' ? first : last).current?.focus();
  }

  // The two names differ on purpose: field is the key in the state and messages, reportName the
  // one used in reports, such as firstName and first_name.
  const fieldProps = (field: keyof LegalName, reportName: string) => ({
    labelTextSize: 'sm-bold' as const,
    blurOnSubmit: false,
    value: name[field],
    // Typing removes this field's message at once; it is not checked again until Continue.
    onChange: (text: string) => {
      setName((held) => ({ ...held, [field]: text }));
      setMessages((held) => ({ ...held, [field]: '' }));
    },
    // Reports the name without outer spaces, so a field holding only spaces is reported as empty.
    onBlur: () => step.leftField(reportName, name[field].trim(), messages[field]),
    ...errorProps(messages[field]),
  });

  return (
    <AccountFlowLayout
      {...step.frame}
      headerTitle="LEGAL NAME"
      title="Change Your Legal Name"
      subtitle="By submitting a name change request, you will be required to complete identity verification and provide updated documentation."
      cta={<ContinueButton isBusy={step.isBusy} onPress={handleContinue} />}
    >
      <TextField
        ref={first}
        {...fieldProps('firstName', 'first_name')}
        label="First Name"
        testID="change-first-name"
        autoComplete="given-name"
        textContentType="givenName"
        returnKeyType="next"
        onSubmitEditing={() => last.current?.focus()}
      />
      <TextField
        ref={last}
        {...fieldProps('lastName', 'last_name')}
        label="Last Name"
        testID="change-last-name"
        autoComplete="family-name"
        textContentType="familyName"
        returnKeyType="next"
        onSubmitEditing={handleContinue}
      />
    </AccountFlowLayout>
  );
}

/**
 * The remembered value already has the shape that the patch needs, so it goes out under "name"
 * unchanged, just as the enter step sent it.
 */
export function ChangeLegalNameVerifyMFARoute() {
  return (
    <ChangeCodeStep
      flow={flow}
      start={paths.changeLegalNameEnterLegalName}
      successPath={paths.changeLegalNameSuccess}
      memory={useChangeLegalNameContext()}
      patch={(name) => ({ name })}
      errorMessages={{
        send422: 'No change to apply. Please enter a different name.',
        send404: 'An error occurred. Please try again later.',
      }}
    />
  );
}

/**
 * Prints the cleaned names from memory, not those in the link or the fields. An empty part would
 * be dropped together with its space.
 */
export function ChangeLegalNameSuccessScreen() {
  return (
    <ChangeSuccess
      flow={flow}
      start={paths.changeLegalNameEnterLegalName}
      memory={useChangeLegalNameContext()}
      message={({ firstName, lastName }) =>
        `Your legal name has been successfully updated to ${[firstName, lastName].filter(Boolean).join(' ')}.`
      }
    />
  );
}
