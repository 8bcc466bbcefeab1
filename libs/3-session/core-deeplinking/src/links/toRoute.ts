/**
 * A path inside the app, whatever the link held. The router opens "//host" outside the app, and
 * browsers read a backslash as a slash and skip tabs: "/\host" would leave it as well.
 */
export function toRoute(path: string, query?: string | null): string {
  // oxlint-disable-next-line no-control-regex
  const inside = path
    .replace(/[\u0000-\u001f\u007f]/g, '')
    .replace(/\\/g, '/')
    .replace(/^[\s/]+/, '');
  return `/${inside}${query ? `?${query}` : ''}`;
}
