/*
 * Turns route parameters back into a query string, or into nothing when none are left.
 */
import type { RouteParams } from '@varantis/sign-up-journey/attribution';

/** What an address brought, for the next one: "?entry=header&bc=MAGNOLIA". */
export function searchOf(params: RouteParams): string {
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(params)) {
    // Of a repeated parameter the first value counts: ['a', 'b'] gives "a".
    const text = Array.isArray(value) ? value[0] : value;
    if (text !== undefined && text !== null) query.set(name, text);
  }
  const search = query.toString();
  return search && `?${search}`;
}
