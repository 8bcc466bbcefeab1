/** A phone has no page to replace. */
export const replacePage = (_url: string): void => {};
