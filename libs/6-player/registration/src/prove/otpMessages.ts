/**
 * Turns an answer's code into the sentence the player reads, with one general sentence for
 * whatever has no entry.
 */
const messages: Record<number, string | undefined> = {
  20: 'Incorrect verification code. Please try again.',
  50: 'You have exceeded the number of codes. Please try again later.',
  60: 'This code has expired. Resend a new one and try again.',
};

/**
 * `Number` lets '20' and 20 find the same text. Undefined and 'http.503' become NaN and null
 * becomes 0, which have no entry and get the general sentence.
 */
export const getOtpErrorMessage = (code?: string | number | null): string =>
  messages[Number(code)] ?? 'Code verification is temporarily unavailable. Try again soon.';
