/**
 * Setting the system clock doesn't move it: it counts from the page's time origin.
 */
export const steadyNow = (): number => performance.now();
