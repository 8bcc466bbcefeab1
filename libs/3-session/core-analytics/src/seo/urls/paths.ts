export const segmentsOf = (path: string): string[] => path.split('/').filter(Boolean);

/** Without its trailing slashes; the home page stays "/". */
export const withoutTrailingSlashes = (path: string): string => path.replace(/\/+$/, '') || '/';
