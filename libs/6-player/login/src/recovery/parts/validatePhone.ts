import { firstMessage, INVALID_PHONE_MESSAGE, requestForgotEmailSchema } from '@varantis/account-flow';

/** What is wrong with a typed number, if anything. */
export function validatePhone(phone: string): string | undefined {
  const { error } = requestForgotEmailSchema.safeParse({ phone });
  return error && (firstMessage(error, 'phone') ?? INVALID_PHONE_MESSAGE);
}
