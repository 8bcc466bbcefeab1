import { RequestFailedError, ResponseNotOKError } from '@varantis/core-networking';

import { BetPlacementErrorsSchema, BetslipAPIErrorResponseSchema, type PlacementError } from '../api';
import type { PlacementErrorCategory } from '../store/placeWagerStore';

interface CategorisedError {
  category: PlacementErrorCategory;
  message: string;
}

export const MAY_HAVE_BEEN_PLACED = [
  "Due to a network issue we couldn't confirm the result of your bet. Your wager may have been placed, even if you're seeing this message.",
  'Please check Open Bets before placing another wager.',
].join('\n\n');

const IN_COOL_OFF = 'You are currently in a cool-off period and cannot place bets at this time.';
export const NOT_PLACED = 'Your bet was not placed. Please try again.';
const NEVER_SENT = 'Your bet was not placed, because the connection was lost. Please try again.';

/** The player, or the app, took it back before the gateway passed it on. */
export const isGivenUp = (error: unknown): boolean =>
  error instanceof RequestFailedError &&
  error.delivery === 'notSent' &&
  (error.cause as Error | undefined)?.name === 'AbortError';

/** Whether the back-end may have placed the bet although this is all that the app got. */
export function mayHaveBeenPlaced(error: unknown): boolean {
  if (error instanceof RequestFailedError) return error.delivery === 'unknown';
  // The back-end keeps 503 for what it has not passed on: docs/connect-the-vendors.md.
  return error instanceof ResponseNotOKError && error.response.status >= 500 && error.response.status !== 503;
}

/** With these nobody has looked at the bet: the session has ended, or the gateway is busy. */
const UNSEEN = [401, 403, 408, 429];

/** The back-end has looked at the bet and said no, or it can't read the request. */
export function isRefusal(error: unknown): boolean {
  const status = error instanceof ResponseNotOKError ? error.response.status : 0;
  return status >= 400 && status < 500 && !UNSEEN.includes(status);
}

/** Others may want to read the response too. */
const readBody = async (response: Response): Promise<unknown> => {
  try {
    return await response.clone().json();
  } catch {
    return undefined;
  }
};

/** What a refusal says about single bets and selections. */
export async function readPlacementErrors(error: unknown): Promise<PlacementError[]> {
  if (!(error instanceof ResponseNotOKError)) return [];
  const body = BetslipAPIErrorResponseSchema.safeParse(await readBody(error.response));
  return body.success ? body.data.errors : [];
}

async function categorizeRefusal(error: ResponseNotOKError): Promise<CategorisedError> {
  const { status } = error.response;
  if (status === 503) return { category: 'NetworkError', message: `Service unavailable (${status})` };
  if (status >= 500) return { category: 'IndeterminateError', message: MAY_HAVE_BEEN_PLACED };

  const body = BetPlacementErrorsSchema.safeParse(await readBody(error.response));
  const first = body.data?.errors[0];
  if (!first) return { category: 'SystemError', message: error.message };
  const isCoolOff = first.code === 'COOL_OFF' || /cool[ -]off/i.test(first.message ?? '');
  return { category: 'GenericError', message: isCoolOff ? IN_COOL_OFF : first.message || 'Unknown error' };
}

/** What the player is told about a placement that failed for good. */
export async function categorizePlacementError(error: unknown): Promise<CategorisedError> {
  if (error instanceof ResponseNotOKError) return categorizeRefusal(error);
  if (isGivenUp(error)) return { category: 'NetworkError', message: NOT_PLACED };
  if (error instanceof RequestFailedError) {
    return error.delivery === 'unknown'
      ? { category: 'IndeterminateError', message: MAY_HAVE_BEEN_PLACED }
      : { category: 'NetworkError', message: NEVER_SENT };
  }
  if (!(error instanceof Error)) return { category: 'SystemError', message: 'Unknown error' };
  return { category: error.message.includes('network') ? 'NetworkError' : 'SystemError', message: error.message };
}
