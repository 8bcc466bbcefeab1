// Passes a mouse wheel on to the page around a tile. A phone has no wheel, and in a browser the page scrolls by itself.
export const useScrollForwarder = (): void => {};
export const setScrollSurface = (_surface: unknown): void => {};
export const clearScrollSurface = (_surface: unknown): void => {};
/** Whether the event went to a surface. */
export const forwardWheelEvent = (_event: unknown, _options?: unknown): boolean => false;
