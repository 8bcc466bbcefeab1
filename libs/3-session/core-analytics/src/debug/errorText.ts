/**
 * Gives an Error's message, or any other reason as text.
 */
export const errorText = (reason: unknown): string => (reason instanceof Error ? reason.message : String(reason));
