/*
 * Draws the e-mail field, whose text is held by the caller. The submit behavior keeps the focus
 * when "next" is pressed, so the keyboard needn't close before the caller moves on to the
 * password.
 */
import { TextField } from '@varantis/ui/TextField';
import { cx } from '@varantis/ui/styling';
import { View } from 'react-native';

interface LoginEmailFieldProps {
  className?: string;
  username: string;
  /**
   * The debounce of 0 asks for no delay, so that a login pressed right after typing has the last
   * letters.
   */
  onUsernameChange: (text: string) => void;
  /** The keyboard's "next". */
  onSubmitEditing?: () => void;
}

// Session replay leaves out what stands in an element of the class "fs-exclude".
export const LoginEmailField = ({ className, username, onUsernameChange, onSubmitEditing }: LoginEmailFieldProps) => (
  <View className={cx('fs-exclude w-full', className)}>
    <TextField
      label="Email Address"
      labelTextSize="sm-bold"
      placeholder="Enter email"
      type="email"
      size="lg"
      className="w-full"
      testID="login-email"
      value={username}
      onChange={onUsernameChange}
      debounceOnChangeValue={0}
      autoComplete="email"
      textContentType="emailAddress"
      importantForAutofill="yes"
      enterKeyHint="next"
      submitBehavior="submit"
      onSubmitEditing={onSubmitEditing}
    />
  </View>
);
