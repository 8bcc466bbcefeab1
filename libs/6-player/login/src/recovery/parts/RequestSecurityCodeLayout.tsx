import { AccountFlowLayout, useCloseFlow } from '@varantis/account-flow';
import { Button } from '@varantis/ui/Button';
import { TextField, type TextFieldHandle } from '@varantis/ui/TextField';
import { useEffect, useRef, type ReactNode } from 'react';
import { HelpChatLink } from './HelpChatLink';
import { useSecurityCodeForm, type SecurityCodeFormOptions } from './useSecurityCodeForm';

interface RequestSecurityCodeLayoutProps extends SecurityCodeFormOptions {
  headerTitle?: string;
  subtitle?: string;
  onBack?: () => void;
  footer?: ReactNode;
  onFieldBlur?: (value: string) => void;
}

/** No `maxLength`: it would cut a pasted "+1 (917) 123-4567" before its digits are read. */
const fields = {
  phone: {
    label: 'Phone Number',
    placeholder: '917-123-4567',
    type: 'tel',
    textContentType: 'telephoneNumber',
    mostSigns: 10,
  },
  email: { label: 'Email Address', placeholder: 'name@example.com', type: 'email', textContentType: 'emailAddress' },
} as const;

const FOCUS_DELAY_MS = 100;

/** The step that asks for a security code, by text message or by e-mail. */
export function RequestSecurityCodeLayout(props: RequestSecurityCodeLayoutProps) {
  const {
    headerTitle = 'REQUEST A SECURITY CODE',
    subtitle = "Please enter your phone number and we'll send you a text message.",
    inputMode = 'phone',
    footer = <HelpChatLink />,
  } = props;
  const form = useSecurityCodeForm(props);
  const closeFlow = useCloseFlow();
  const field = useRef<TextFieldHandle>(null);

  // At once, the keyboard would come up in the middle of the screen's own way in.
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), FOCUS_DELAY_MS);
    return () => clearTimeout(timer);
  }, [inputMode]);

  // What is wrong can be mended at once.
  const next = () => {
    if (!form.handleContinue()) field.current?.focus();
  };

  return (
    <AccountFlowLayout
      headerTitle={headerTitle}
      subtitle={subtitle}
      showBackButton
      onBack={props.onBack}
      onClose={closeFlow}
      notification={form.notification}
      onDismissNotification={form.dismissNotification}
      cta={
        <Button
          fluid
          size="lg"
          type="primary"
          text="Next"
          testID="request-code-next"
          disabled={form.isSubmitting}
          status={form.isSubmitting ? 'pending' : undefined}
          onPress={next}
        />
      }
      footer={footer}
    >
      <TextField
        // Keyboard and autofill of a field stay those it began with.
        key={inputMode}
        ref={field}
        {...fields[inputMode]}
        labelTextSize="sm-bold"
        testID="request-code-field"
        value={form.value}
        onChange={form.change}
        onBlur={() => props.onFieldBlur?.(form.value)}
        returnKeyType="next"
        blurOnSubmit={false}
        onSubmitEditing={next}
        {...(form.fieldError ? { status: 'negative', statusMessage: form.fieldError } : undefined)}
      />
    </AccountFlowLayout>
  );
}
