/*
 * Holds the state of a one-field form that asks for a security code: the typed value, the field's
 * error, a notification and whether a request is running. Pressing on validates first and sends
 * only a value that passes. A thrown error becomes a notification, and the value stays for another
 * try.
 */
import { formatUsPhoneInput, type FlowNotification } from '@varantis/account-flow';
import { useRef, useState } from 'react';

type InputMode = 'phone' | 'email';
type ErrorMessage = string | { title: string; description: string };

export interface SecurityCodeFormOptions {
  inputMode?: InputMode;
  /** Fails by throwing. */
  onSubmit?: (value: string) => Promise<unknown>;
  validate?: (value: string) => string | undefined;
  getErrorMessage?: (error: unknown) => ErrorMessage;
}

export const PUSH_FAILED_MESSAGE = 'We could not send a security code. Please try again or contact support.';

const asNotification = (message: ErrorMessage): FlowNotification => ({
  status: 'negative',
  ...(typeof message === 'string' ? { title: 'Something went wrong', description: message } : message),
});

const empty = { value: '', fieldError: '', notification: null as FlowNotification | null };

export function useSecurityCodeForm(options: SecurityCodeFormOptions) {
  const { inputMode = 'phone', onSubmit, validate, getErrorMessage = () => PUSH_FAILED_MESSAGE } = options;
  const [form, setForm] = useState(empty);
  const [seenMode, setSeenMode] = useState(inputMode);
  const [isSubmitting, setIsSubmitting] = useState(false);
  // The button is told only with the next drawing: a second press may come before it.
  const isRunning = useRef(false);

  // Setting state while rendering makes React render again at once, so a phone number never shows
  // in the e-mail field, as it briefly would with an effect.
  if (seenMode !== inputMode) {
    setSeenMode(inputMode);
    setForm(empty);
  }

  // Typing also clears the field's error and the notification, since both were about the old
  // value.
  const change = (text: string) =>
    setForm({ ...empty, value: inputMode === 'phone' ? formatUsPhoneInput(text) : text });

  async function submit(value: string) {
    isRunning.current = true;
    setIsSubmitting(true);
    try {
      await onSubmit?.(value);
    } catch (error) {
      setForm((held) => ({ ...held, notification: asNotification(getErrorMessage(error)) }));
    } finally {
      isRunning.current = false;
      setIsSubmitting(false);
    }
  }

  /** False when the value will not do. */
  function handleContinue(): boolean {
    // A press during a request is ignored but answers true, because false would make the caller
    // focus the field as if the value were wrong.
    if (isRunning.current) return true;
    const fieldError = validate?.(form.value) ?? '';
    setForm(({ value }) => ({ ...empty, value, fieldError }));
    if (fieldError) return false;
    void submit(form.value);
    return true;
  }

  return {
    ...form,
    isSubmitting,
    change,
    handleContinue,
    dismissNotification: () => setForm((held) => ({ ...held, notification: null })),
  };
}
