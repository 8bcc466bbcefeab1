/**
 * Builds upper-case initials from whole code points, or "NA" when either name is missing.
 */
const firstCharacter = (name: string) => [...name][0] ?? '';

export function getUserInitials(firstName?: string | null, lastName?: string | null): string {
  if (!firstName || !lastName) return 'NA';
  return (firstCharacter(firstName) + firstCharacter(lastName)).toUpperCase();
}
