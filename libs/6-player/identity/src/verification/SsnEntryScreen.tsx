/*
 * Asks for the full number and sends it for verification. Typed text is cut down to plain digits
 * before it enters the shared kyc state, and dashes are added for display alone. The button and
 * the keyboard's submit key run the same check: a complete number goes to the submission hook, a
 * shorter one brings a message and returns the focus to the field.
 */
import { toAsciiDigits } from '@varantis/platform';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { TextField, type TextFieldHandle } from '@varantis/ui/TextField';
import { Body } from '@varantis/ui/Typography';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { kyc$, kycActions } from '@varantis/sign-up-journey/flow';
import { submitSSN } from '../kyc/kycApi';
import { FAILURE } from './failureNotice';
import { useKycGuard } from './useKycGuard';
import { useKycSubmission } from './useKycSubmission';
import { VerificationStep } from './VerificationStep';
import { Waiting } from './Waiting';

/**
 * Counts digits without dashes. Both the cut in toDigits and the check before sending rest on it.
 */
const LENGTH = 9;

/**
 * The conversion has to come first: \D matches everything but 0 to 9, so digits of another script
 * would be dropped. "123-45-67890" loses its dashes and then its tenth digit, leaving "123456789".
 */
const toDigits = (text: string) => toAsciiDigits(text).replaceAll(/\D/g, '').slice(0, LENGTH);
/** "123-45-6789", as far as it is typed. */
const format = (digits: string) => [digits.slice(0, 3), digits.slice(3, 5), digits.slice(5)].filter(Boolean).join('-');

export function SsnEntryScreen() {
  const isAllowed = useKycGuard();
  const digits = useValue(kyc$.ssnValue);
  // Hidden at first. The field then holds bare digits, and dashes appear only when the number is
  // shown. Either form gives the same stored value, as toDigits takes the dashes out again.
  const [isShown, setIsShown] = useState(false);
  // Set only by an attempt to send, so the player isn't told off while still typing.
  const [isIncomplete, setIsIncomplete] = useState(false);
  const field = useRef<TextFieldHandle>(null);
  const { submit, isSubmitting, hasFailed } = useKycSubmission();

  // The number is needed here alone.
  useEffect(() => () => kycActions.setSsnValue(''), []);

  if (!isAllowed) return <Waiting />;
  function next() {
    // The request is passed as a function, which leaves it to the hook when to send it. With
    // "12345" the length is 5, so nothing is sent and the message appears.
    if (digits.length === LENGTH) return void submit(() => submitSSN(digits));
    setIsIncomplete(true);
    field.current?.focus();
  }
  return (
    <VerificationStep
      title="We need your help to confirm your identity"
      subtitle="For security purposes, we need you to provide your full Social Security Number."
      notification={hasFailed ? FAILURE : null}
      footer={
        <Button
          fluid
          size="lg"
          text="Confirm Identity"
          testID="verification-ssn-submit"
          disabled={isSubmitting}
          status={isSubmitting ? 'pending' : undefined}
          onPress={next}
        />
      }
    >
      {/* Session replay leaves out what stands in an element of the class "fs-exclude". */}
      <View className="fs-exclude gap-md">
        <TextField
          ref={field}
          label="Social Security Number"
          placeholder="•••-••-••••"
          testID="verification-ssn"
          keyboardType="number-pad"
          mostSigns={LENGTH}
          autoComplete="off"
          secureTextEntry={!isShown}
          value={isShown ? format(digits) : digits}
          onChange={(text) => {
            // The first change after a failed attempt takes the message away, even if digits are
            // still missing.
            setIsIncomplete(false);
            kycActions.setSsnValue(toDigits(text));
          }}
          onSubmitEditing={next}
          trailingIconEnd={
            <Pressable
              role="button"
              aria-label={isShown ? 'Hide number' : 'Show number'}
              onPress={() => setIsShown(!isShown)}
              className="size-11 items-center justify-center"
            >
              <Icon name={isShown ? 'icon_ui_hide' : 'icon_ui_view'} size="md" color="fg-moderate" decorative />
            </Pressable>
          }
          {...(isIncomplete && { status: 'negative', statusMessage: 'Enter all 9 digits of your number' })}
        />
        <View className="flex-row items-center gap-xs">
          <Icon name="icon_ui_locked" size={18} color="status-positive" decorative />
          <Body size="sm" color="fg-moderate" className="flex-1">
            We only use it to confirm who you are. It is sent encrypted and never shown in the app.
          </Body>
        </View>
      </View>
    </VerificationStep>
  );
}
