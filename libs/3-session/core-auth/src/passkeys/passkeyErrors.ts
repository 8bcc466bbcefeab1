/*
 * Sorts unknown errors into the cases that the passkey hooks treat differently, and picks the
 * words a player may read. Platform refusals are known by a key in the response body, device
 * failures by the error's name or message. Any thrown value is accepted, null included.
 */
import { isUnanswered } from '@varantis/core-networking';
import { readJson } from '@varantis/platform';

type ErrorRecord = Record<string, unknown>;

const asRecord = (value: unknown): ErrorRecord | null =>
  value !== null && typeof value === 'object' ? (value as ErrorRecord) : null;

/**
 * The body may be a record or JSON text. One that cannot be read counts as no body.
 */
const bodyOf = (error: unknown): ErrorRecord | null => asRecord(readJson(asRecord(error)?.body));

const named = (error: unknown, key: string) => Boolean(bodyOf(error)?.[key]);
const textOf = (value: unknown) => (typeof value === 'string' && value !== '' ? value : undefined);
const messageOf = (error: unknown) => textOf(asRecord(error)?.message);

export const isDuplicateLabelError = (error: unknown): boolean => named(error, 'PasskeyDuplicateLabel');
export const isPasskeyLimitError = (error: unknown): boolean => named(error, 'PasskeyLimitReached');

export const isUserCancelledError = (error: unknown): boolean =>
  asRecord(error)?.name === 'NotAllowedError' || messageOf(error) === 'UserCancelled';

export const isAlreadyRegisteredError = (error: unknown): boolean =>
  asRecord(error)?.name === 'InvalidStateError' || Boolean(messageOf(error)?.includes('InvalidStateError'));

/** The platform's own wording first: it names the failure by a key whose value has a message. */
export function passkeyErrorMessage(error: unknown, fallback: string): string {
  // Entries without a non-empty message are passed over, and the first one left wins.
  const told = Object.values(bodyOf(error) ?? {})
    .map(messageOf)
    .find(Boolean);
  const own = messageOf(error);
  // A status, or what a network library says, is no word for a player.
  const isForPlayers = !isUnanswered(error) && !own?.startsWith('HTTP ');
  // An error "HTTP 409" with an unreadable body ends at the fallback.
  return told ?? (isForPlayers ? own : undefined) ?? fallback;
}

export const errorText = (error: unknown): string => (error instanceof Error ? error.message : String(error));
