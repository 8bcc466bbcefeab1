import { TextField, type TextFieldHandle } from '@varantis/ui/TextField';
import { cx } from '@varantis/ui/styling';
import type { Ref } from 'react';
import { Platform, View } from 'react-native';

interface LoginPasswordFieldProps {
  ref?: Ref<TextFieldHandle>;
  className?: string;
  password: string;
  onPasswordChange: (text: string) => void;
  onSubmitEditing: () => void;
}

// Session replay leaves out what stands in an element of the class "fs-exclude".
export const LoginPasswordField = (props: LoginPasswordFieldProps) => (
  <View className={cx('fs-exclude w-full', props.className)}>
    <TextField
      ref={props.ref}
      label="Password"
      labelTextSize="sm-bold"
      placeholder="Enter password"
      type="password"
      size="lg"
      className="w-full"
      testID="login-password"
      value={props.password}
      onChange={props.onPasswordChange}
      debounceOnChangeValue={0}
      autoComplete="current-password"
      textContentType="password"
      importantForAutofill="yes"
      autoCapitalize="none"
      enterKeyHint="go"
      // On a phone the keyboard makes space for the answer; in a browser the focus must not get lost.
      blurOnSubmit={Platform.OS !== 'web'}
      onSubmitEditing={props.onSubmitEditing}
    />
  </View>
);
