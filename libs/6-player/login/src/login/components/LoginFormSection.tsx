/*
 * Lays out the login form: the two fields, the optional biometric row, the error, the submit
 * button and the help link. It holds no form state of its own, only a ref to the password field;
 * values and handlers come from the caller. The keyboard leads through it in order: "next" on the
 * e-mail focuses the password, and "go" there calls the same handler as the button.
 */
import type { LoginErrorDisplay } from '@varantis/core-auth';
import { Button } from '@varantis/ui/Button';
import { Link } from '@varantis/ui/Link';
import type { TextFieldHandle } from '@varantis/ui/TextField';
import { useRef } from 'react';
import { View } from 'react-native';
import type { BiometricType } from '../../biometrics/biometricTypes';
import { LOGIN_CTA } from '../loginTexts';
import { LoginEmailField } from './LoginEmailField';
import { LoginErrorBanner } from './LoginErrorBanner';
import { LoginFaceIdRow } from './LoginFaceIdRow';
import { LoginPasswordField } from './LoginPasswordField';

interface LoginFormSectionProps {
  username: string;
  onUsernameChange: (text: string) => void;
  password: string;
  onPasswordChange: (text: string) => void;
  /**
   * When false the row isn't drawn at all, and faceIdEnabled has no effect on what is shown.
   */
  showFaceIdRow: boolean;
  faceIdEnabled: boolean;
  onFaceIdEnabledChange: (isOn: boolean) => void;
  biometricType: BiometricType | null;
  errorDisplay: LoginErrorDisplay | null;
  /**
   * Does three things to the button: it changes the text to "Signing in...", sets the pending
   * status and disables it, whatever isSubmitEnabled says.
   */
  isLoading: boolean;
  isSubmitEnabled: boolean;
  /**
   * Changes what the button says to a screen reader, not whether it can be pressed.
   */
  isJurisdictionRequired: boolean;
  /**
   * The password field calls this too, and looks at neither isLoading nor isSubmitEnabled: those
   * two hold back the button alone.
   */
  onLoginPress: () => void;
  onNeedHelpPress: () => void;
}

export function LoginFormSection(props: LoginFormSectionProps) {
  const { isLoading, errorDisplay, onLoginPress } = props;
  const text = isLoading ? 'Signing in...' : LOGIN_CTA;
  // Passed through LoginPasswordField to the text field inside it. It is null until that has
  // mounted, hence the optional call to focus.
  const passwordField = useRef<TextFieldHandle>(null);
  return (
    <View className="w-full gap-3">
      <View className="w-full gap-4">
        <LoginEmailField
          username={props.username}
          onUsernameChange={props.onUsernameChange}
          onSubmitEditing={() => passwordField.current?.focus()}
        />
        <LoginPasswordField
          ref={passwordField}
          password={props.password}
          onPasswordChange={props.onPasswordChange}
          onSubmitEditing={onLoginPress}
        />
        {props.showFaceIdRow ? (
          <LoginFaceIdRow
            enabled={props.faceIdEnabled}
            onEnabledChange={props.onFaceIdEnabledChange}
            biometricType={props.biometricType}
          />
        ) : null}
        {errorDisplay ? <LoginErrorBanner display={errorDisplay} /> : null}
        <Button
          type="primary"
          size="lg"
          fluid
          testID="login-submit"
          text={text}
          status={isLoading ? 'pending' : undefined}
          disabled={isLoading || !props.isSubmitEnabled}
          // Never left out again: Android would keep the last one.
          accessibilityLabel={props.isJurisdictionRequired ? 'Log In. Select your state to continue.' : text}
          onPress={onLoginPress}
        />
      </View>
      <Link className="self-center px-4" onPress={props.onNeedHelpPress}>
        Need help logging in?
      </Link>
    </View>
  );
}
