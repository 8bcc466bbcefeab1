/**
 * Loads the address in place of the current history entry.
 */
export const replacePage = (url: string): void => window.location.replace(url);
