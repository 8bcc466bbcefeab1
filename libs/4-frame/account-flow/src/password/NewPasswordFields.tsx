/*
 * Draws the two fields for a new password with the rule checklist between them. It keeps no text
 * of its own: values and errors come in as props, and edits and blurs go back through the
 * callbacks, so the parent decides when an error shows. The checklist is worked out from
 * `PASSWORD_RULES` on each render. The return key leads from the first field to the second, and
 * from there to `onSubmit`.
 */
import { StatusMessageValidation } from '@varantis/ui/StatusMessage';
import { TextField, type TextFieldHandle } from '@varantis/ui/TextField';
import { useRef } from 'react';
import { View } from 'react-native';
import { PASSWORD_RULES } from './passwordRules';

interface NewPasswordFieldsProps {
  newPassword: string;
  onNewPasswordChange: (password: string) => void;
  onNewPasswordBlur: () => void;
  confirmPassword: string;
  onConfirmPasswordChange: (password: string) => void;
  onConfirmPasswordBlur: () => void;
  /** Empty for none. */
  newPasswordError: string;
  /**
   * Empty for none, too. The two texts are not compared here, so a mismatch shows only when the
   * parent passes a message.
   */
  confirmError: string;
  /** After a first submit, rules that are not met are marked as wrong and no longer as open. */
  validated: boolean;
  /** The keyboard's "go" in the confirmation. */
  onSubmit?: () => void;
  autoFocus?: boolean;
}

/** Tells password managers to offer and to keep a new password. */
const NEW_PASSWORD = {
  type: 'password',
  autoComplete: 'new-password',
  textContentType: 'newPassword',
  labelTextSize: 'sm-bold',
} as const;

/**
 * Spreading undefined adds no props, so a field without a message keeps its normal look.
 */
const errorProps = (message: string) =>
  message ? ({ status: 'negative', statusMessage: message } as const) : undefined;

export function NewPasswordFields(props: NewPasswordFieldsProps) {
  const { newPassword, confirmPassword, newPasswordError, confirmError, validated } = props;
  const confirmation = useRef<TextFieldHandle>(null);
  // With "Abcdefg" typed, length and number are open before the first submit and failures after
  // it; uppercase is met both times.
  const unmet = validated ? 'failure' : 'default';
  return (
    <View className="w-full gap-md">
      <TextField
        {...NEW_PASSWORD}
        {...errorProps(newPasswordError)}
        label="New Password"
        testID="new-password"
        value={newPassword}
        onChange={props.onNewPasswordChange}
        onBlur={props.onNewPasswordBlur}
        autoFocus={props.autoFocus}
        returnKeyType="next"
        blurOnSubmit={false}
        onSubmitEditing={() => confirmation.current?.focus()}
      />
      <StatusMessageValidation
        details={PASSWORD_RULES.map(({ label, test }) => ({ label, state: test(newPassword) ? 'success' : unmet }))}
      />
      <TextField
        {...NEW_PASSWORD}
        {...errorProps(confirmError)}
        ref={confirmation}
        label="Confirm Password"
        testID="confirm-password"
        value={confirmPassword}
        onChange={props.onConfirmPasswordChange}
        onBlur={props.onConfirmPasswordBlur}
        returnKeyType="go"
        blurOnSubmit={false}
        onSubmitEditing={props.onSubmit}
      />
    </View>
  );
}
