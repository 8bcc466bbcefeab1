/** An error stays while digits are deleted, and goes with the first digit that is typed. */
export const shouldClearLoginMfaErrorOnCodeChange = (before: string, after: string): boolean =>
  after.length > before.length;
