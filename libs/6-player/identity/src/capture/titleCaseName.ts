/** A name typed in any case, as it is written: "mary o'neil-SMITH" becomes "Mary O'Neil-Smith". */
export const titleCaseName = (name: string): string =>
  name
    .trim()
    .toLowerCase()
    .replace(/(^|[\s'’-]+)([^\s'’-])/gu, (_match, before: string, first: string) => before + first.toUpperCase());
