const SECRET = /((?:token|password)(?:=|%3d))(?:(?!%26)[^&#])*/gi;
const PASSWORD_LINK_SLOT = /(deep_link_sub1=)[^&#]*/gi;

/** A link as reports may hold it: the one that resets a password carries the key to the account. */
export function withoutSecrets(link: string): string {
  const shown = link.replace(SECRET, '$1[REDACTED]');
  return /forgot-password/i.test(link) ? shown.replace(PASSWORD_LINK_SLOT, '$1[REDACTED]') : shown;
}
