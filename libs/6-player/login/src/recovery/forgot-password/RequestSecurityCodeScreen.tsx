/*
 * Asks for the e-mail address or phone number that the security code should go to. One mode
 * decides the text, the keyboard, the validation, the request and the error messages, so that they
 * can't disagree. The sending itself is left to useRequestPasswordCode.
 */
import { Button } from '@varantis/ui/Button';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { HelpChatLink } from '../parts/HelpChatLink';
import { RequestSecurityCodeLayout } from '../parts/RequestSecurityCodeLayout';
import { validatePhone } from '../parts/validatePhone';
import type { ContactType } from './ForgotPasswordProvider';
import { getPushErrorMessage } from './getPushErrorMessage';
import { useRequestPasswordCode } from './useRequestPasswordCode';

const texts = {
  email: {
    subtitle: "Please enter the email address you log in with and we'll send you a security code.",
    other: 'Use phone number instead',
  },
  phone: {
    subtitle: "Please enter your phone number and we'll send you a security code.",
    other: 'Use email address instead',
  },
};

/**
 * Returns undefined for a valid entry. Spaces around it don't matter, and an @ is all that is
 * asked for.
 */
const validateEmail = (value: string) =>
  value.trim().includes('@') ? undefined : 'Please enter a valid email address';

export function RequestSecurityCodeScreen() {
  const router = useRouter();
  // The switch is off while a code is being sent, so the mode can't change under a running
  // request, whose error text depends on it.
  const [mode, setMode] = useState<ContactType>('email');
  const { requestCode, isSending } = useRequestPasswordCode(mode);
  return (
    <RequestSecurityCodeLayout
      headerTitle="FORGOT PASSWORD"
      subtitle={texts[mode].subtitle}
      inputMode={mode}
      onBack={router.back}
      validate={mode === 'email' ? validateEmail : validatePhone}
      onSubmit={requestCode}
      getErrorMessage={(error) => getPushErrorMessage(error, mode)}
      footer={
        <View className="gap-2xs">
          <Button
            fluid
            size="lg"
            type="tertiary"
            text={texts[mode].other}
            testID="request-code-switch"
            disabled={isSending}
            onPress={() => setMode(mode === 'email' ? 'phone' : 'email')}
          />
          <HelpChatLink />
        </View>
      }
    />
  );
}
