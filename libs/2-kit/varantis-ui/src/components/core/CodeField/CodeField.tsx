import { useId } from 'react';
import { TextInput, View } from 'react-native';
import { StatusMessage } from '../StatusMessage/StatusMessage';
import { CodeBoxes } from './CodeBoxes';
import { CodeFieldStyles } from './CodeFieldStyles';
import type { CodeFieldProps } from './types';
import { useCodeEntry } from './useCodeEntry';

/**
 * A one-time code: typed, pasted or filled in by the system. It has no maximum length on purpose,
 * since that would cut a pasted "123 456" before its blank could be dropped.
 */
export const CodeField = (props: CodeFieldProps) => {
  const {
    ref,
    value,
    length = 6,
    look = 'boxes',
    disabled = false,
    error,
    onChange,
    onComplete,
    onFocus,
    onBlur,
    autoFocus,
    className,
    style,
    accessibilityLabel = `Enter ${length}-digit verification code`,
    ...rest
  } = props;
  const { code, entry, entryProps, isFocused, selection } = useCodeEntry({
    ref,
    value,
    length,
    disabled,
    error,
    autoFocus,
    onChange,
    onComplete,
    onFocus,
    onBlur,
  });
  const errorId = `code-error-${useId()}`;
  const hasError = Boolean(error);
  const message = typeof error === 'string' ? error : undefined;
  const classes = CodeFieldStyles({ look, disabled, isFocused, error: hasError });
  const described = { 'aria-invalid': hasError || undefined, 'aria-describedby': message ? errorId : undefined };

  return (
    <View className="w-full gap-2">
      <View className={classes.frame({ class: className })} style={style}>
        {look === 'boxes' ? (
          <CodeBoxes code={code} length={length} marked={isFocused ? selection : undefined} error={hasError} />
        ) : null}
        <TextInput
          inputMode="numeric"
          autoComplete="one-time-code"
          importantForAutofill="yes"
          autoCorrect={false}
          spellCheck={false}
          enterKeyHint="done"
          // A refused code is corrected at once: the submit key must not take the focus.
          submitBehavior="submit"
          blurOnSubmit={false}
          caretHidden={look === 'boxes'}
          allowFontScaling={false}
          {...rest}
          {...described}
          {...entryProps}
          ref={entry}
          accessibilityLabel={accessibilityLabel}
          aria-disabled={disabled}
          className={classes.entry()}
        />
      </View>
      <StatusMessage id={errorId} text={message} status="negative" textSize="body-sm" role="alert" />
    </View>
  );
};
