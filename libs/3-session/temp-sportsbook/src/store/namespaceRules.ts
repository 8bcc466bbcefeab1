/**
 * Sets the rules for a namespace and builds the universe name from it: abc in the test environment
 * with region nj gives abc-gpt-nj.
 */
export type TempSbkEnvironment = 'test' | 'cert';

const SUFFIXES = { test: 'gpt', cert: 'usc' } as const;

export const universeOf = (namespace: string, environment: TempSbkEnvironment, code: string): string =>
  `${namespace}-${SUFFIXES[environment]}-${code}`;

type NamespaceCheck = { isValid: true } | { isValid: false; errorMessage: string };

export function validateNamespace(namespace: string): NamespaceCheck {
  const refuse = (errorMessage: string): NamespaceCheck => ({ isValid: false, errorMessage });
  // Length is checked before the characters, so 'a_' is told that it is too short, not that it has
  // a wrong character.
  if (namespace.length < 3) return refuse('Namespace must be at least 3 characters');
  if (namespace.length > 20) return refuse('Namespace must not exceed 20 characters');
  // Hyphens may stand inside but not at the ends: a-b passes, -abc doesn't. The i flag lets
  // capitals through, and the name is not lowercased.
  if (/^[a-z0-9][a-z0-9-]*[a-z0-9]$/i.test(namespace)) return { isValid: true };
  return refuse(
    'Namespace must start and end with a letter or number, and can only contain letters, numbers, and hyphens',
  );
}
