/*
 * Trims a new email address and files each problem as an issue of its own, in the order found: an
 * empty text gives the invalid message, then the too-short one.
 */
import { z } from 'zod';
import { EMAIL_TOO_LONG_MESSAGE, EMAIL_TOO_SHORT_MESSAGE, INVALID_CHANGE_EMAIL_MESSAGE } from './messages';

const address = z.email();

function problemsOf(email: string): string[] {
  const problems: string[] = [];
  if (email.length < 1) problems.push(INVALID_CHANGE_EMAIL_MESSAGE);
  if (email.length < 6) problems.push(EMAIL_TOO_SHORT_MESSAGE);
  if (email.length > 48) problems.push(EMAIL_TOO_LONG_MESSAGE);
  // Format counts only once the length passes, so "ab" is merely too short.
  if (problems.length === 0 && !address.safeParse(email).success) problems.push(INVALID_CHANGE_EMAIL_MESSAGE);
  return problems;
}

export const enterChangeEmailSchema = z.object({
  email: z
    .string()
    .trim()
    .superRefine((email, check) => {
      for (const message of problemsOf(email)) check.addIssue({ code: 'custom', message });
    }),
});
