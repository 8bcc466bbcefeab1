export const passwordRules = {
  minimumCharacters: 8,
  maximumCharacters: 52,
  minimumNumbers: 1,
  minimumUpperCaseLetters: 1,
} as const;

const { minimumCharacters, maximumCharacters } = passwordRules;

/** The one rule set for every new password of the app. */
export const PASSWORD_RULES = [
  {
    key: 'length',
    label: `${minimumCharacters} Characters`,
    test: ({ length }: string) => length >= minimumCharacters && length <= maximumCharacters,
  },
  { key: 'number', label: '1 Number', test: (password: string) => /[0-9]/.test(password) },
  { key: 'upper', label: '1 Uppercase', test: (password: string) => /[A-Z]/.test(password) },
] as const;

/** Letters, digits and all ASCII marks but the comma; pound, yen, euro and bullet. */
const ALLOWED = /^[!-+\--~\u00a3\u00a5\u20ac\u2022]$/;

/** What the checklist does not say: too long, blanks at the ends, characters that are not allowed. */
export function findFirstPasswordRuleError(password: string): string | null {
  if (password.length > maximumCharacters) return `Please use ${maximumCharacters} characters or fewer`;
  if (password !== password.trim()) return 'Do not use leading or trailing spaces';
  // By code point, so that an emoji is one character.
  const refused = [...new Set(password)].filter((character) => !ALLOWED.test(character));
  if (refused.length === 0) return null;
  const names = refused.map((character) => (character === ' ' ? 'space' : character));
  return `The following characters are not allowed: ${names.join(', ')}`;
}

export const validatePassword = (password: string): boolean =>
  PASSWORD_RULES.every(({ test }) => test(password)) && findFirstPasswordRuleError(password) === null;
