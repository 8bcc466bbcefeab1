/** The attributes of a report as one text. A record that can't be written down gives an empty one. */
export function createEventContext(record: Record<string, unknown>): string {
  try {
    return JSON.stringify(record) ?? '{}';
  } catch {
    return '{}';
  }
}

export function createErrorContext(error: unknown): string {
  if (error instanceof Error) return createEventContext({ name: error.name, message: error.message });
  return createEventContext({ name: 'Unknown', message: typeof error === 'string' ? error : String(error) });
}
