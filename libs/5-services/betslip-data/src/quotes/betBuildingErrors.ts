/*
 * Sorts whatever a pricing request threw into an abort, a refusal, an unreadable answer or a
 * network failure, from which the caller decides what to report and whether a later try may help.
 * A refusal's body may hold a better message than the thrown error; for other failures there is
 * none, and the caller keeps the sorted one.
 */
import { ResponseNotOKError } from '@varantis/core-networking';
import { z } from 'zod';

type BetBuildingErrorCategory =
  | { kind: 'abort' }
  | { kind: 'api'; message: string; status: number; statusText: string }
  | { kind: 'network'; message: string }
  | { kind: 'decoding'; message: string; fieldErrors: string[] };

export function categorizeBetBuildingError(thrown: unknown): BetBuildingErrorCategory {
  const isDomException = typeof DOMException !== 'undefined' && thrown instanceof DOMException;
  // An abort isn't proof that the caller cancelled, so the caller checks its own signal as well.
  if (isDomException || (thrown instanceof Error && thrown.name === 'AbortError')) return { kind: 'abort' };
  if (thrown instanceof z.ZodError) {
    const fieldErrors = thrown.issues.map(({ path, message }) => `${path.join('.')}: ${message}`);
    return {
      kind: 'decoding',
      message: `Response Decoding Error: ${fieldErrors[0] ?? 'unknown field'}`,
      fieldErrors,
    };
  }
  if (thrown instanceof ResponseNotOKError) {
    const { status, statusText } = thrown.response;
    return { kind: 'api', message: thrown.message, status, statusText };
  }
  return { kind: 'network', message: thrown instanceof Error ? thrown.message : 'Unknown bet building error' };
}

/**
 * Only the first error needs a non-empty message; an empty list doesn't match.
 */
const RefusalSchema = z.object({ errors: z.tuple([z.object({ message: z.string().min(1) })], z.unknown()) });

/** What the back-end itself says of its refusal. */
export async function readApiMessage(thrown: unknown): Promise<string | undefined> {
  if (!(thrown instanceof ResponseNotOKError)) return undefined;
  const body: unknown = await thrown.response
    .clone()
    .json()
    .catch(() => undefined);
  const parsed = RefusalSchema.safeParse(body);
  return parsed.data?.errors[0].message;
}
