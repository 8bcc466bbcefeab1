/**
 * The frames between the app and the push server: one JSON object each.
 * Every request but "open" has a number, and its answer carries the same one.
 */
export type ClientFrame =
  | { type: 'open'; principal?: string; /** base64 */ credentials?: string }
  | { type: 'ping'; id: number }
  | { type: 'select'; id: number; topic: string }
  | { type: 'unsubscribe'; id: number; topics: readonly string[] };

export type ServerFrame =
  | { type: 'opened' }
  | { type: 'refused'; reason: string }
  | { type: 'done'; id: number }
  | { type: 'failed'; id: number; reason: string }
  | { type: 'value'; topic: string; value: unknown };

/** Nothing for a frame that does not read: some 480 a second arrive, so the check is by hand. */
export function readServerFrame(data: unknown): ServerFrame | undefined {
  if (typeof data !== 'string') return undefined;
  let frame: Record<string, unknown> | null;
  try {
    frame = JSON.parse(data) as Record<string, unknown> | null;
  } catch {
    return undefined;
  }
  switch (frame?.type) {
    case 'opened':
      return { type: 'opened' };
    case 'refused':
      return { type: 'refused', reason: String(frame.reason ?? '') };
    case 'done':
      return typeof frame.id === 'number' ? { type: 'done', id: frame.id } : undefined;
    case 'failed':
      return typeof frame.id === 'number'
        ? { type: 'failed', id: frame.id, reason: String(frame.reason ?? '') }
        : undefined;
    case 'value':
      return typeof frame.topic === 'string' && frame.value !== undefined
        ? { type: 'value', topic: frame.topic, value: frame.value }
        : undefined;
    default:
      return undefined;
  }
}
