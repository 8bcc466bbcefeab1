/*
 * Reads a failed call in two ways: as a restriction of the account, or as a failure to report,
 * with its type, status and the start of its body. Both ways share one reading of the response,
 * and an error without a response gives them empty text and no status.
 */
import { ResponseNotOKError } from '@varantis/core-networking';
import { z } from 'zod';

type RestrictedReason = 'prohibited' | 'suspended' | 'unknown';

export class KycProhibitedError extends Error {
  override readonly name = 'KycProhibitedError';

  constructor(readonly reason: RestrictedReason = 'prohibited') {
    super('Player account is prohibited or suspended');
  }
}

const BUSINESS_RULES = ['SentToManualReview', 'StartOnExpiredQuiz', 'SubmitOnExpiredQuiz'] as const;
const BusinessRuleSchema = z.enum(BUSINESS_RULES);
const Typed = z.object({ type: z.unknown().optional() });
const TypedBodySchema = Typed.extend({ result: Typed.nullish() });
const RestrictedBodySchema = z.object({ details: z.object({ underlyingReason: z.string().min(1) }) });

const LONGEST_SNIPPET = 300;

interface ParsedKycError {
  type: z.infer<typeof BusinessRuleSchema> | 'unknown';
  httpStatusCode?: number;
  isBusinessRule: boolean;
  responseBodySnippet?: string;
  error: Error;
}

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    // Plain text then fails the object schemas below, which counts as a body without a reason or
    // type.
    return text;
  }
}

/** From a copy: others read the body too. */
async function readBody(error: unknown): Promise<{ status?: number; text: string; json?: unknown }> {
  if (!(error instanceof ResponseNotOKError)) return { text: '' };
  // The copy has to be made while the body is unread, since a used response can't be cloned. If
  // reading the copy fails, the text is empty.
  const text = await error.response
    .clone()
    .text()
    .catch(() => '');
  return { status: error.response.status, text, json: parseJson(text) };
}

/** At 403 every reason is a restriction, also one that the app doesn't know. */
export function getRestrictedReason(body: unknown, { allowUnknown }: { allowUnknown: boolean }) {
  // A missing or empty reason fails the schema and gives undefined, even at 403.
  const reason = RestrictedBodySchema.safeParse(body).data?.details.underlyingReason;
  if (reason === 'prohibited' || reason === 'suspended') return reason;
  return reason && allowUnknown ? 'unknown' : undefined;
}

export async function getRestrictedReasonFromError(error: unknown): Promise<RestrictedReason | undefined> {
  const { status, json } = await readBody(error);
  return getRestrictedReason(json, { allowUnknown: status === 403 });
}

export async function parseKycError(thrown: unknown): Promise<ParsedKycError> {
  const error = thrown instanceof Error ? thrown : new Error(String(thrown));
  const { status, text, json } = await readBody(thrown);
  const body = TypedBodySchema.safeParse(json).data;
  // The outer type goes before the nested one, and the message counts only when both are absent.
  // An outer type that isn't in the list gives 'unknown' without a look at the nested one.
  const type = BusinessRuleSchema.safeParse(body?.type ?? body?.result?.type ?? error.message).data ?? 'unknown';
  // A 403 is a business rule whatever its type, a 400 only with a type from the list.
  return {
    type,
    httpStatusCode: status,
    isBusinessRule: status === 403 || (status === 400 && type !== 'unknown'),
    responseBodySnippet: text.slice(0, LONGEST_SNIPPET) || undefined,
    error,
  };
}
