/**
 * Payloads may hold personal data: a report names the topic and the fields at fault, never a value.
 */
export function reportBusFault(message: string, detail: string): void {
  console.warn(`[message-bus] ${message}:`, detail);
}
