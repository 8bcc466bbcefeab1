import { type FieldId, registrationFormState } from '@varantis/sign-up-journey/flow';
import { useValue } from '@varantis/state';
import { TextField, type TextFieldProps } from '@varantis/ui/TextField';
import type { ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { setFieldValue } from './setFieldValue';
import { useScrollToField } from './useScrollToField';

interface RegistrationTextFieldProps extends Omit<
  TextFieldProps,
  'id' | 'value' | 'onChange' | 'ref' | 'label' | 'description' | 'status' | 'statusMessage'
> {
  id: FieldId;
  title: string;
  subtitle?: string;
  /** What the form holds of a typed or pasted text. */
  parse?: (text: string) => string;
  /** What the field shows of the form's value. */
  format?: (value: string) => string;
  /** Under the field. */
  children?: ReactNode;
}

/** A text of the form, in the frame, focus chain and autofill of its step. */
export function RegistrationTextField(props: RegistrationTextFieldProps) {
  const { id, title, subtitle, parse = (text) => text, format = (value) => value, children, ...rest } = props;
  const value = useValue(registrationFormState.values[id]) ?? '';
  const error = useValue(registrationFormState.errors[id]);
  const { fieldRef, inputRef, handleSubmitEditing, isLast, submitStep } = useScrollToField(id);
  const submits = isLast && submitStep !== null;
  return (
    // Session replay leaves out what stands in an element of the class "fs-exclude".
    <View ref={fieldRef} className="fs-exclude gap-xs">
      <TextField
        ref={(handle) => {
          inputRef.current = handle;
        }}
        labelTextSize="sm-bold"
        testID={id}
        importantForAutofill="yes"
        enterKeyHint={submits ? 'go' : 'next'}
        // On a phone the keyboard makes space for the answer; in a browser the focus must not get lost.
        blurOnSubmit={submits && Platform.OS !== 'web'}
        onSubmitEditing={() => {
          // Not every place asks for all fields of a step, so another one may be the last.
          if (submits || !handleSubmitEditing()) void submitStep?.();
        }}
        {...rest}
        label={title}
        description={subtitle}
        value={format(value)}
        onChange={(text) => setFieldValue(id, parse(text))}
        {...(error ? { status: 'negative', statusMessage: error } : undefined)}
      />
      {children}
    </View>
  );
}
