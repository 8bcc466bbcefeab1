/** This build keeps the region out of its addresses, so there is never one to redirect. */
export const useRegionUrlRedirect = (): string | undefined => undefined;
